import { useTranslations } from 'use-intl';

import { PrimaryAction, type PrimaryActionProps } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { logAuthError } from '@/lib/auth/failures';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

/** Asks first; then signs out and leaves nothing of the shopper on the device. */
export function SignOutButton({ variant }: Pick<PrimaryActionProps, 'variant'>) {
  const t = useTranslations('components.profile');
  const { track } = useAnalytics();
  const { signOut } = useAuth();
  const { isBusy, run } = useOneAtATime();

  async function leave() {
    void track('profile_signed_out');
    await signOut();
  }

  function alertFailure(error: unknown) {
    logAuthError('Error signing out:', error);
    showSystemAlert(t('error.signOutTitle'), t('error.signOutFailed'));
  }

  function ask() {
    if (!acquireNavigationLock()) return;
    showSystemAlert(t('signOut.alertTitle'), t('signOut.alertMessage'), [
      { text: t('signOut.cancel'), style: 'cancel' },
      { text: t('signOut.confirm'), style: 'destructive', onPress: () => void run(leave, alertFailure) },
    ]);
  }

  return (
    <PrimaryAction
      size="medium"
      variant={variant}
      label={t('signOut.button')}
      loading={isBusy}
      onPress={ask}
      testID="sign-out-button"
    />
  );
}
