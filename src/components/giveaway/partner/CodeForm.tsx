import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Gift } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { triggerSelection } from '@/lib/platform/haptics';
import { supabase } from '@/lib/supabase';
import { type HarlidGiveawaySession, markHarlidEntered } from '@/stores/harlid-session-store';
import { ownEntry } from '@korvanta/utils/ownEntry';

const REFUSALS = {
  invalid_code: 'errorInvalidCode',
  expired: 'errorExpired',
  not_started: 'errorNotStarted',
  inactive: 'errorInactive',
} as const;

/** Null when the backend has not answered, which says nothing about the code. */
async function redeem(code: string): Promise<{ status: string; entryNumber?: number } | null> {
  try {
    const { data, error } = await supabase.rpc('redeem_harlid_code', { p_code: code });
    if (error) throw error;
    return { status: data?.status || 'invalid_code', entryNumber: data?.entryNumber };
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, '[HarlidGiveaway] redeem failed:', error);
    return null;
  }
}

const signedInId = async () => (await supabase.auth.getSession()).data.session?.user.id;

/** Where a signed-in shopper enters the code from the show. */
export function CodeForm({ sessionId, userId }: { sessionId: HarlidGiveawaySession['id']; userId: string }) {
  const t = useTranslations('components.harlidGiveaway');
  const { track } = useAnalytics();
  const [text, setText] = useState('');
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const code = text.trim();
  const report = (name: string, more?: object) =>
    void track(`harlid_giveaway_${name}`, { session_id: sessionId, ...more });

  async function submit() {
    if (isSubmitting) return;
    if (!code) return setRefusal('invalid_code');
    triggerSelection();
    setIsSubmitting(true);
    setRefusal(undefined);
    report('code_submitted');
    const answer = await redeem(code);
    setIsSubmitting(false);
    if (!answer) return setRefusal('no_answer');

    const { status, entryNumber } = answer;
    const isEntry = entryNumber && (status === 'entered' || status === 'already_entered');
    report(status, isEntry && status === 'entered' ? { entry_number: entryNumber } : undefined);
    if (!isEntry) setRefusal(status);
    else if ((await signedInId()) === userId) markHarlidEntered(entryNumber);
  }

  return (
    <View style={styles.panel}>
      <View style={styles.heading}>
        <View style={styles.tile}>
          <Gift size={16} color="#FBBF24" />
        </View>
        <AppText size={15} style={styles.title}>
          {t('enterCodeTitle')}
        </AppText>
      </View>
      <AppTextInput
        accessibilityLabel={t('enterCodeTitle')}
        placeholder={t('placeholder')}
        placeholderTextColor={greys.faint}
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="send"
        editable={!isSubmitting}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          setRefusal(undefined);
        }}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={submit}
        style={[styles.field, { borderColor: refusal ? '#FCA5A5' : isFocused ? '#0F172A' : '#D4D4D8' }]}
      />
      {!!refusal && (
        <AlertText size={13} style={styles.refusal}>
          {t(ownEntry(REFUSALS, refusal) ?? 'errorGeneric')}
        </AlertText>
      )}
      <PrimaryAction label={t('submit')} loading={isSubmitting} disabled={!code} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 16, borderRadius: 20, backgroundColor: greys.fill },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: '#0F172A',
  },
  title: { flex: 1, fontWeight: '700', color: greys.ink },
  field: {
    height: 54,
    borderWidth: 1.5,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    fontFamily: 'monospace',
    fontSize: 15,
    letterSpacing: 3,
    textAlign: 'center',
    color: greys.ink,
  },
  refusal: { color: tints.deepRed },
});
