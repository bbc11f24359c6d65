import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';
import { useStore } from 'zustand';

import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAuth } from '@/hooks/useAuth';
import { resetLinkStore } from '@/lib/auth/listenForSessionLinks';
import { isResetSession } from '@/lib/auth/resetLink';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

import { FormPage } from './FormPage';
import { ResetPasswordSheet } from './ResetPasswordSheet';

/** The sheet needs a screen under it, and this one must not stay. */
function askForOldPassword() {
  router.dismissTo('/(tabs)/profile');
  router.push('/change-password');
}

function signInAgain() {
  router.dismissTo('/(tabs)/profile');
  useAuthSheetStore.getState().presentAuthSheet('login');
}

/** Where a reset mail leads. Who is signed in without such a mail has to know the old password. */
export function ResetPasswordScreen() {
  const t = useTranslations('components');
  const { session } = useAuth();
  const link = useStore(resetLinkStore);
  // The note about the reset link is deleted with the change, while this screen still has to show its success.
  const [admittedId, setAdmittedId] = useState<string>();
  if (session && session.user.id !== admittedId && isResetSession(session)) setAdmittedId(session.user.id);
  const isAdmitted = session !== null && (session.user.id === admittedId || isResetSession(session));
  const lacksLink = session !== null && !isAdmitted && link === 'none';

  useEffect(() => {
    if (lacksLink) askForOldPassword();
  }, [lacksLink]);
  useEffect(() => () => resetLinkStore.setState((held) => (held === 'refused' ? 'none' : held)), []);

  if (isAdmitted) return <ResetPasswordSheet />;
  if (link === 'checking' || lacksLink)
    return <ActivityIndicator color={greys.muted} style={styles.waiting} />;
  if (link === 'none') return <ResetPasswordSheet />;
  return (
    <FormPage
      title={t('login.resetPasswordModal.refusedLink.title')}
      description={t('login.resetPasswordModal.refusedLink.description')}
    >
      <PrimaryAction
        size="medium"
        label={t(session ? 'account.passwordForm.changePassword' : 'login.forgotPasswordModal.backToLogin')}
        onPress={session ? askForOldPassword : signInAgain}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: '#FFFFFF' } });
