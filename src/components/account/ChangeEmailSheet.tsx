import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FormField, PasswordField } from '@/components/auth/FormField';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import type { RouteBottomSheetRef } from '@/components/design-system/sheet/RouteBottomSheet';
import { EMAIL_CHANGE_CODE_TTL_MINUTES } from '@korvanta/account-email-change';

import { useEmailChange, type EmailChange } from './email/useEmailChange';
import { FormSheet } from './FormSheet';

/** A new address to sign in with, confirmed by a code that is mailed to it. */
export function ChangeEmailSheet() {
  const t = useTranslations('components.account.emailForm');
  const sheet = useRef<RouteBottomSheetRef>(null);
  const change = useEmailChange(() => sheet.current?.dismiss());
  return (
    <FormSheet ref={sheet} title={t('changeEmail')} closeLabel={t('cancel')}>
      {change.step === 'request' ? <RequestStep {...change} /> : <ConfirmStep {...change} />}
    </FormSheet>
  );
}

function RequestStep({ form, currentEmail, requiresPassword, sendCode }: EmailChange) {
  const t = useTranslations('components.account.emailForm');
  return (
    <>
      <View style={styles.current}>
        <AppText size="sm" style={styles.label}>
          {t('currentEmail')}
        </AppText>
        <AppText style={styles.text}>{currentEmail}</AppText>
      </View>
      <FormField
        {...form.field('newEmail')}
        label={t('newEmail')}
        placeholder={t('placeholders.newEmail')}
        inputMode="email"
        autoComplete="email"
        enterKeyHint={requiresPassword ? 'next' : 'done'}
        onSubmitEditing={requiresPassword ? undefined : sendCode}
      />
      {requiresPassword && (
        <PasswordField
          {...form.field('password')}
          label={t('currentPassword')}
          placeholder={t('placeholders.currentPassword')}
          enterKeyHint="done"
          onSubmitEditing={sendCode}
        />
      )}
      <PrimaryAction
        size="medium"
        label={t('sendCode')}
        loadingLabel={t('sending')}
        loading={form.isBusy}
        onPress={sendCode}
      />
    </>
  );
}

function ConfirmStep({
  form,
  pendingEmail,
  resendSeconds,
  enterCode,
  confirm,
  sendCode,
  goBack,
}: EmailChange) {
  const t = useTranslations('components.account.emailForm');
  return (
    <>
      <AppText size={15} role="status" style={styles.text}>
        {t('codeSentTo', { email: pendingEmail })}
      </AppText>
      <FormField
        {...form.field('code')}
        onChangeText={enterCode}
        label={t('verificationCode')}
        placeholder={t('placeholders.verificationCode')}
        inputMode="numeric"
        autoComplete="one-time-code"
        enterKeyHint="done"
        onSubmitEditing={confirm}
      />
      <AppText size="xs" style={styles.hint}>
        {t('codeHelp', { minutes: EMAIL_CHANGE_CODE_TTL_MINUTES })}
      </AppText>
      <PrimaryAction
        size="medium"
        label={t('confirm')}
        loadingLabel={t('confirming')}
        loading={form.isBusy}
        onPress={confirm}
      />
      <View style={styles.links}>
        <QuietButton label={t('back')} disabled={form.isBusy} onPress={goBack} />
        <QuietButton
          label={resendSeconds > 0 ? t('resendIn', { seconds: resendSeconds }) : t('resendCode')}
          disabled={form.isBusy || resendSeconds > 0}
          onPress={sendCode}
        />
      </View>
    </>
  );
}

function QuietButton({ label, ...press }: { label: string; disabled: boolean; onPress: () => void }) {
  return (
    <AppPressable accessibilityRole="button" style={styles.link} {...press}>
      <AppText size="sm" style={[styles.label, press.disabled && styles.off]}>
        {label}
      </AppText>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  current: { gap: 4 },
  label: { color: greys.label, fontWeight: '600' },
  text: { color: greys.body, lineHeight: 22 },
  hint: { marginTop: -8, color: greys.muted },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: -8 },
  link: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  off: { color: greys.muted },
});
