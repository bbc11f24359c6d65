import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Sparkles, UserPlus } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { getAppReferralByDeviceId, insertAppReferralIfNotExists } from '@/lib/referrals';

import { refreshGiveawayEntries } from '../page/useGiveawayEntries';

/** Takes a friend's code, once for each device. */
export function ReferralCodeInput({ userId }: { userId: string }) {
  const t = useTranslations('components.profile.giveawayReferralInput');
  const { track } = useAnalytics();
  const [isOffered, setIsOffered] = useState(false);
  const [text, setText] = useState('');
  const { isBusy: isSubmitting, run } = useOneAtATime();
  const [outcome, setOutcome] = useState<{ error: string } | 'applied'>();
  const error = typeof outcome === 'object' ? outcome.error : undefined;
  const code = text.trim().toLowerCase();
  const origin = { method: 'giveaway_screen', user_id: userId };

  useEffect(() => {
    void getAppReferralByDeviceId().then((referral) => setIsOffered(!referral));
  }, []);

  async function apply() {
    const { success, message, isUnanswered } = await insertAppReferralIfNotExists(
      code,
      'giveaway_referral_code_input',
      userId,
    );
    // The backend may have taken the code all the same, and would refuse it the next time.
    const isApplied = success || (isUnanswered && !!(await getAppReferralByDeviceId()));
    if (!isApplied) {
      setOutcome({ error: (!isUnanswered && message) || t('submitFailedFallback') });
      return void track('referral_code_submit_failed', { ...origin, error: message });
    }
    setOutcome('applied');
    setText('');
    setIsOffered(false);
    void track('referral_code_submitted', origin);
    void refreshGiveawayEntries();
    setIsOffered(!(await getAppReferralByDeviceId()));
    showSystemAlert(t('successAlertTitle'), t('successAlertMessage'));
  }

  function sayItFailed(failure: unknown) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error submitting referral code:', failure);
    const shown = (failure instanceof Error && failure.message) || t('unexpectedError');
    setOutcome({ error: shown });
    void track('referral_code_submit_error', { ...origin, error: shown });
  }

  function submit() {
    if (isSubmitting) return;
    setOutcome(code ? undefined : { error: t('enterCodeError') });
    if (code) void run(apply, sayItFailed);
  }

  if (!isOffered) return null;
  const isBlocked = isSubmitting || !code;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <UserPlus size={22} color={tints.strongOrange} />
        <View style={styles.grow}>
          <AppText size="base" style={styles.title}>
            {t('title')}
          </AppText>
          <AppText size="xs" style={styles.subtitle}>
            {t('subtitle')}
          </AppText>
        </View>
      </View>
      <View style={styles.row}>
        <AppTextInput
          accessibilityLabel={t('placeholder')}
          placeholder={t('placeholder')}
          placeholderTextColor={greys.faint}
          autoCapitalize="characters"
          autoCorrect={false}
          editable={!isSubmitting}
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            setOutcome(undefined);
          }}
          onSubmitEditing={submit}
          style={[styles.input, { borderColor: error ? tints.red : outcome ? tints.green : '#FDBA74' }]}
        />
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('submit')}
          accessibilityState={{ disabled: isBlocked, busy: isSubmitting }}
          disabled={isBlocked}
          onPress={submit}
          style={[styles.submit, isBlocked && styles.blocked]}
        >
          {isSubmitting ? (
            <ActivityIndicator size="small" color="#FFFFFF" />
          ) : (
            <AppText size="sm" style={styles.submitText}>
              {t('submit')}
            </AppText>
          )}
        </AppPressable>
      </View>
      {!!error && (
        <AlertText size="xs" style={{ color: tints.red }}>
          {error}
        </AlertText>
      )}
      {outcome === 'applied' && (
        <View style={styles.row}>
          <Sparkles size={14} color={tints.green} />
          <AppText size="xs" style={[styles.grow, { color: tints.green }]}>
            {t('successInline')}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: '#FED7AA',
    borderRadius: 20,
    backgroundColor: tints.faintOrange,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  title: { fontWeight: '700', color: greys.ink },
  subtitle: { color: greys.body },
  input: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    fontSize: 16,
    color: greys.ink,
  },
  submit: {
    height: 48,
    minWidth: 84,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: greys.ink,
  },
  blocked: { backgroundColor: greys.faint },
  submitText: { fontWeight: '700', color: '#FFFFFF' },
});
