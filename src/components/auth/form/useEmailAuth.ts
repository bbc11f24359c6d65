import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { requestResetLink, resetAddressProblem, signIn, signUp } from '@/lib/auth/emailAuth';
import { failureMessage, isServiceFailure, refusalInWords } from '@/lib/auth/failures';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import { useUserProfileStore } from '@/stores/user-profile-store';

export type EmailAuth = ReturnType<typeof useEmailAuth>;

/** The entries of one e-mail form and its three actions, of which one runs at a time. */
export function useEmailAuth() {
  const t = useTranslations('components.auth');
  const tReset = useTranslations('components.login.forgotPasswordModal');
  const analytics = useAnalytics();
  const setSignupFlag = useUserProfileStore((state) => state.setSignupFlag);
  const [typedEmail, setEmail] = useState('');
  // A keyboard that completes the address puts a blank behind it.
  const email = typedEmail.trim();
  const [password, setPassword] = useState('');
  const [fullName, setFullName] = useState('');
  const [forgotError, setForgotError] = useState('');
  const { isBusy: loading, run } = useOneAtATime();

  const inWords = (failure: unknown, message: string) =>
    isServiceFailure(failure) ? t('errors.unavailable') : refusalInWords(message);

  const alertFailure = (event: string) => (failure: unknown) => {
    const error = failureMessage(failure) ?? 'Unknown error';
    void analytics.track(event, { error });
    showSystemAlert(inWords(failure, error));
    setSignupFlag(false);
  };

  const signInWithEmail = () =>
    run(async () => {
      setSignupFlag(false);
      await signIn(email, password, analytics);
      return true;
    }, alertFailure('login_email_failed'));

  /** True once the new account is signed in; `onAwaitsConfirmation` runs where its mail must be opened first. */
  const signUpWithEmail = (onAwaitsConfirmation?: () => void) =>
    run(async () => {
      setSignupFlag(true);
      const account = { email, password, fullName, marketplaceId: getNativeMarketplaceId() };
      const { isNew, awaitsConfirmation } = await signUp(account, analytics);
      setSignupFlag(isNew);
      if (!awaitsConfirmation) return true;
      showSystemAlert(t('messages.checkEmail'));
      onAwaitsConfirmation?.();
      return false;
    }, alertFailure('signup_email_failed'));

  async function sendResetLink(): Promise<void> {
    const problem = resetAddressProblem(email);
    setForgotError(problem ? tReset(`errors.${problem}`) : '');
    if (problem) return;
    await run(
      async () => {
        await requestResetLink(email, analytics);
        showSystemAlert(tReset('success'));
      },
      (failure) => {
        const error = failureMessage(failure) ?? 'Failed to send reset link';
        void analytics.track('forgot_password_failed', { error });
        setForgotError(inWords(failure, error));
      },
    );
  }

  return {
    email: typedEmail,
    setEmail,
    password,
    setPassword,
    fullName,
    setFullName,
    loading,
    forgotError,
    signInWithEmail,
    signUpWithEmail,
    sendResetLink,
  };
}
