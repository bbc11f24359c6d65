import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { PasswordField } from '@/components/auth/FormField';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { refusalInWords, shownFailure } from '@/lib/auth/failures';
import { forgetResetSession } from '@/lib/auth/resetLink';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';

import { FormPage } from './FormPage';
import { resetProblems } from './formRules';
import { useAccountForm } from './useAccountForm';

/** A new password without the old one; `ResetPasswordScreen` decides who gets here. */
export function ResetPasswordSheet() {
  const t = useTranslations('components.login.resetPasswordModal');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const form = useAccountForm({ newPassword: '', confirmPassword: '' });
  const { newPassword, confirmPassword } = form.entries;

  async function setPassword() {
    const { error } = await supabase.auth.updateUser({ password: newPassword });
    if (error) throw error;
    forgetResetSession();
    void track('reset_password_success');
    showSystemAlert(t('success.title'), t('success.message'), [
      { text: 'OK', onPress: () => router.dismissTo('/(tabs)/home') },
    ]);
  }

  function alertFailure(failure: unknown) {
    const error = shownFailure(failure, t('errors.generic'));
    void track('reset_password_failed', { error });
    showSystemAlert(t('errors.title'), refusalInWords(error));
  }

  function submit() {
    if (!user) return showSystemAlert(t('errors.title'), t('errors.loginToResetPassword'));
    if (form.passes(resetProblems(form.entries), (key) => t(`errors.${key}`)))
      void form.run(setPassword, alertFailure);
  }

  return (
    <FormPage title={t('title')} description={t('description')}>
      <PasswordField
        {...form.field('newPassword')}
        label={t('placeholders.password')}
        placeholder={t('placeholders.password')}
        autoComplete="new-password"
      />
      <PasswordField
        {...form.field('confirmPassword')}
        label={t('placeholders.confirmPassword')}
        placeholder={t('placeholders.confirmPassword')}
        autoComplete="new-password"
        enterKeyHint="done"
        onSubmitEditing={submit}
      />
      <PrimaryAction
        size="medium"
        label={t('buttons.resetPassword')}
        loadingLabel={t('buttons.resetting')}
        loading={form.isBusy}
        disabled={!newPassword.trim() || !confirmPassword.trim()}
        onPress={submit}
      />
    </FormPage>
  );
}
