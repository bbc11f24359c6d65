import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FormField, PasswordField } from '@/components/auth/FormField';
import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';
import { actionContentStyles } from '@/components/design-system/raisedButtonTokens';
import { tints } from '@/components/design-system/tints';
import { useAuth } from '@/hooks/useAuth';
import { deleteAccountAndSignOut, getAccountDeletionVerification } from '@/lib/account/accountDeletion';
import { shownFailure } from '@/lib/auth/failures';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { goBackOr } from '@/lib/navigation/moves';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

import { FormPage } from './FormPage';
import { deletionProblems } from './formRules';
import { useAccountForm } from './useAccountForm';

const leave = () => goBackOr('/(tabs)/profile');

/** Deletes the account for good: after a proof that fits how it signs in, a keyword, and a last question. */
export function DeleteAccountSheet() {
  const t = useTranslations('components.account.deleteAccountForm');
  const { user, signOut } = useAuth();
  const form = useAccountForm({ password: '', email: '', confirmation: '' });
  const proof = user && getAccountDeletionVerification(user.identities);
  const warnings: string[] = t.raw('warning.items');
  const instruction = (['type', 'keyword', 'toConfirm'] as const).map((part) =>
    t(`typeInstructions.${part}`),
  );

  async function performDelete() {
    const missingUser = t('validation.userEmailNotFound');
    const outcome = await deleteAccountAndSignOut({
      proof,
      entries: form.entries,
      missingUser,
      signOut,
    });
    if (outcome === 'wrongPassword') return form.setMessages({ password: t('validation.passwordIncorrect') });
    if (outcome === 'wrongEmail') return form.setMessages({ email: t('validation.emailMismatch') });
    showSystemAlert(t('alerts.successTitle'), t('alerts.successMessage'));
    leave();
  }

  function alertFailure(failure: unknown) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error deleting account:', failure);
    showSystemAlert(t('alerts.errorTitle'), shownFailure(failure, t('error')));
  }

  function ask() {
    const problems = deletionProblems(form.entries, proof, t('confirmationKeyword'));
    if (!form.passes(problems, (key) => t(`validation.${key}`)) || form.isBusy) return;
    if (!acquireNavigationLock(undefined, 'delete-account')) return;
    showSystemAlert(t('finalConfirmation.title'), t('finalConfirmation.message'), [
      { text: t('cancel'), style: 'cancel' },
      {
        text: t('buttons.deleteForever'),
        style: 'destructive',
        onPress: () => void form.run(performDelete, alertFailure),
      },
    ]);
  }

  return (
    <FormPage title={t('title')} description={t('detailedDescription')}>
      <View style={styles.warning}>
        <AppText style={styles.warningTitle}>{t('warning.title')}</AppText>
        <AppText size="sm" style={styles.warningLines}>
          {warnings.map((line) => `• ${line}`).join('\n')}
        </AppText>
      </View>

      {proof === null && <AppText style={styles.instruction}>{t('loading')}</AppText>}
      {proof === 'password' && (
        <PasswordField
          {...form.field('password')}
          label={t('confirmPassword')}
          placeholder={t('confirmPasswordPlaceholder')}
        />
      )}
      {proof === 'email' && (
        <FormField
          {...form.field('email')}
          label={t('confirmEmail')}
          placeholder={t('confirmEmailPlaceholder')}
          inputMode="email"
        />
      )}

      <View style={styles.keyword}>
        <AppText size="sm" style={styles.instruction}>
          {instruction[0]}{' '}
          <AppText size="sm" style={styles.strong}>
            {instruction[1]}
          </AppText>{' '}
          {instruction[2]}
        </AppText>
        <FormField
          {...form.field('confirmation')}
          accessibilityLabel={instruction.join(' ')}
          placeholder={t('typeInstructions.keyword')}
          autoCapitalize="characters"
          enterKeyHint="done"
          onSubmitEditing={ask}
        />
      </View>

      <View style={styles.buttons}>
        <GamifiedCTAButton
          variant="neutral"
          disabled={form.isBusy}
          onPress={leave}
          style={styles.button}
          contentStyle={FACE}
        >
          <AppText style={styles.strong}>{t('cancel')}</AppText>
        </GamifiedCTAButton>
        <GamifiedCTAButton
          faceColor={form.isBusy ? '#F87171' : tints.red}
          lipColor="#991B1B"
          loading={form.isBusy}
          onPress={ask}
          style={styles.button}
          contentStyle={FACE}
          testID="delete-account-button"
        >
          <AppText style={styles.deleteLabel}>{t(form.isBusy ? 'deleting' : 'deleteAccount')}</AppText>
        </GamifiedCTAButton>
      </View>
    </FormPage>
  );
}

const FACE = [actionContentStyles.medium, { paddingHorizontal: 8 }];

const styles = StyleSheet.create({
  warning: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: '#FECACA',
    borderRadius: 16,
    backgroundColor: '#FEF2F2',
  },
  warningTitle: { color: '#991B1B', fontWeight: '700' },
  warningLines: { color: tints.deepRed, lineHeight: 22 },
  keyword: { gap: 6 },
  instruction: { color: greys.label },
  strong: { color: greys.ink, fontWeight: '700' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  deleteLabel: { color: '#FFFFFF', fontWeight: '700', textAlign: 'center' },
});
