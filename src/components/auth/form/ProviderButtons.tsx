import { useEffect, useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { completeOAuthLogin, type OAuthProvider } from '@/lib/auth/afterSignIn';
import { failureMessage } from '@/lib/auth/failures';
import type { LastLoginMethod } from '@/lib/auth/lastLoginMethod';
import { performAppleOAuth, performGoogleOAuth } from '@/lib/auth/oauth';
import { isAppleSignInAvailable } from '@/lib/platform/appleSignIn';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

import { GoogleIcon } from './GoogleIcon';
import { MethodButton } from './MethodButton';

const PROVIDERS = {
  google: {
    perform: performGoogleOAuth,
    label: 'oauth.continueWithGoogle',
    variant: 'neutral',
    icon: <GoogleIcon />,
  },
  apple: { perform: performAppleOAuth, label: 'oauth.continueWithApple', variant: 'black', icon: null },
} as const;

interface ProviderButtonsProps {
  highlighted: LastLoginMethod | null;
  onSignedIn: (provider: OAuthProvider) => void;
}

/** Google, and Apple on the devices that offer it. */
export function ProviderButtons(props: ProviderButtonsProps) {
  const [hasApple, setHasApple] = useState(false);
  useEffect(() => void isAppleSignInAvailable().then(setHasApple), []);
  return (
    <>
      {hasApple && <ProviderButton provider="apple" {...props} />}
      <ProviderButton provider="google" {...props} />
    </>
  );
}

function ProviderButton({
  provider,
  highlighted,
  onSignedIn,
}: ProviderButtonsProps & { provider: OAuthProvider }) {
  const t = useTranslations('components.auth');
  const analytics = useAnalytics();
  const { isBusy, run } = useOneAtATime();
  const { perform, label, variant, icon } = PROVIDERS[provider];

  async function signIn() {
    const user = (await perform())?.user;
    if (!user) return;
    completeOAuthLogin({ user, provider, analytics });
    onSignedIn(provider);
  }

  function alertFailure(failure: unknown) {
    void analytics.track(`login_${provider}_failed`, { error: failureMessage(failure) ?? 'Unknown error' });
    showSystemAlert(t(`errors.${provider}SignIn.title`), t(`errors.${provider}SignIn.message`));
  }

  return (
    <MethodButton
      label={t(label)}
      icon={icon}
      variant={variant}
      isBusy={isBusy}
      isLastUsed={highlighted === provider}
      onPress={() => void run(signIn, alertFailure)}
      testID={`continue-with-${provider}-button`}
    />
  );
}
