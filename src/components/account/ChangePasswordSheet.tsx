import { useRef } from 'react';
import { useTranslations } from 'use-intl';

import { PasswordField } from '@/components/auth/FormField';
import { PrimaryAction } from '@/components/design-system/primary-action';
import type { RouteBottomSheetRef } from '@/components/design-system/sheet/RouteBottomSheet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useUserProfile } from '@/hooks/useUserProfile';
import { isServiceFailure, refusalInWords, shownFailure } from '@/lib/auth/failures';
import { isPasswordRight, readVerifiedUser } from '@/lib/auth/verifiedUser';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';

import { passwordChangeProblems } from './formRules';
import { FormSheet } from './FormSheet';
import { useAccountForm } from './useAccountForm';

/** A new password for who knows the current one. */
export function ChangePasswordSheet() {
  const t = useTranslations('components.account.passwordForm');
  const { track } = useAnalytics();
  const { refresh } = useUserProfile();
  const sheet = useRef<RouteBottomSheetRef>(null);
  const form = useAccountForm({ currentPassword: '', newPassword: '', confirmPassword: '' });

  async function changePassword() {
    const missing = t('validation.userEmailNotFound');
    const { email } = await readVerifiedUser(missing);
    if (!email) throw new Error(missing);
    const { currentPassword, newPassword } = form.entries;
    if (!(await isPasswordRight(email, currentPassword))) {
      return form.setMessages({ currentPassword: t('validation.currentPasswordIncorrect') });
    }
    const { error } = await supabase.auth.updateUser({ password: newPassword });
    // Only the answer may be lost. A browser then sends the change again, and hears that it is the password already.
    const isChanged =
      newPassword !== currentPassword &&
      (error?.code === 'same_password' ||
        (isServiceFailure(error) && (await isPasswordRight(email, newPassword).catch(() => false))));
    if (error && !isChanged) throw error;
    void track('change_password_success');
    showSystemAlert(t('alerts.successTitle'), t('success'));
    void refresh();
    sheet.current?.dismiss();
  }

  function alertFailure(failure: unknown) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error updating password:', failure);
    const error = shownFailure(failure, t('error'));
    void track('change_password_failed', { error });
    showSystemAlert(t('alerts.errorTitle'), refusalInWords(error));
  }

  function save() {
    if (form.passes(passwordChangeProblems(form.entries), (key) => t(`validation.${key}`))) {
      void form.run(changePassword, alertFailure);
    }
  }

  return (
    <FormSheet ref={sheet} title={t('changePassword')} closeLabel={t('cancel')}>
      <PasswordField
        {...form.field('currentPassword')}
        label={t('currentPassword')}
        placeholder={t('placeholders.currentPassword')}
      />
      <PasswordField
        {...form.field('newPassword')}
        label={t('newPassword')}
        placeholder={t('placeholders.newPassword')}
        autoComplete="new-password"
      />
      <PasswordField
        {...form.field('confirmPassword')}
        label={t('confirmNewPassword')}
        placeholder={t('placeholders.confirmNewPassword')}
        autoComplete="new-password"
        enterKeyHint="done"
        onSubmitEditing={save}
      />
      <PrimaryAction
        size="medium"
        label={t('updatePassword')}
        loadingLabel={t('updating')}
        loading={form.isBusy}
        onPress={save}
      />
    </FormSheet>
  );
}
