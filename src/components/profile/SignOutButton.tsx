import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { logAuthError } from '@/lib/auth/failures';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { showSystemAlert } from '@/lib/platform/system-alert';
import { clearSessionStorage } from '@/lib/storage';

/** Asks first; then signs out and leaves nothing of the shopper on the device. */
export function SignOutButton() {
  const t = useTranslations('components.profile');
  const { track } = useAnalytics();
  const { signOut } = useAuth();
  const [isLeaving, setIsLeaving] = useState(false);

  async function leave() {
    setIsLeaving(true);
    try {
      void track('profile_signed_out');
      await signOut();
      await clearSessionStorage();
    } catch (error) {
      logAuthError('Error signing out:', error);
      showSystemAlert('Error', t('error.signOutFailed'));
    }
    setIsLeaving(false);
  }

  function ask() {
    if (!acquireNavigationLock()) return;
    showSystemAlert(t('signOut.alertTitle'), t('signOut.alertMessage'), [
      { text: t('signOut.cancel'), style: 'cancel' },
      { text: t('signOut.confirm'), style: 'destructive', onPress: () => void leave() },
    ]);
  }

  return (
    <PrimaryAction
      size="medium"
      label={t('signOut.button')}
      loading={isLeaving}
      onPress={ask}
      testID="sign-out-button"
    />
  );
}
