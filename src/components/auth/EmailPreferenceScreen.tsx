import Square from 'lucide-react-native/icons/square';
import SquareCheck from 'lucide-react-native/icons/square-check';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useSheetBackHandler } from '@/components/design-system/sheet/useSheetBackHandler';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { shownFailure } from '@/lib/auth/failures';
import { performSubscribeToNewsletter, sendOptOutFollowup } from '@/lib/auth/newsletter';
import { hasAnsweredEmailQuestion } from '@/lib/auth/routingRedirect';
import { readVerifiedUser } from '@/lib/auth/verifiedUser';
import { answerWithin } from '@/lib/completesWithin';
import { askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';
import { showEmailAnswer } from '@/stores/user-profile-store/fetchSharedProfile';

import { BackBar } from './BackBar';
import { putOffEmailQuestion, usePutOffEmailQuestion } from './putOffEmailQuestion';

/** A silent service holds nobody for longer. */
const SAVE_WAIT_MS = 5_000;
const SAVE_FAILED = 'Failed to save preference';

/** The profile was loaded before the question, and took the missing answer for a "yes". */
async function showAnswerInProfile() {
  const user = (await supabase.auth.getSession()).data.session?.user;
  if (user) await showEmailAnswer(user);
}

/**
 * Asks once about marketing mails. As soon as the account holds an answer, or the question is put off, the routing
 * guard moves on.
 */
export function EmailPreferenceScreen() {
  const t = useTranslations('components.auth.emailPreference');
  const { track, identify } = useAnalytics();
  const { user: shopper } = useAuth();
  const { isBusy, run } = useOneAtATime();
  const [isAgreed, setIsAgreed] = useState(false);
  const isAnswered = shopper !== null && hasAnsweredEmailQuestion(shopper);
  const [isNeedless] = useState(isAnswered);
  const Box = isAgreed ? SquareCheck : Square;
  usePromptHold('email-question', !isAnswered);
  const shopperId = shopper?.id ?? null;
  const isPutOff = usePutOffEmailQuestion(({ userId }) => userId === shopperId);
  const putOff = () => putOffEmailQuestion(shopperId);
  useSheetBackHandler(!isAnswered && !isPutOff, putOff);
  // A sheet in which the shopper has signed up would cover this question, and the back key would put it off unseen.
  useEffect(askOverlaysToGiveWay, []);

  async function save() {
    const user = await readVerifiedUser('No user session');
    const { success, error } = await performSubscribeToNewsletter(
      user,
      user.user_metadata?.full_name ?? '',
      isAgreed,
      true,
    );
    if (!success) throw error ?? new Error(SAVE_FAILED);
    void showAnswerInProfile();
    void track('marketing_pref_saved', { subscribed_to_emails: isAgreed });
    identify(user.id);
    if (!isAgreed) void sendOptOutFollowup();
  }

  function goOnWithoutAnswer(failure: unknown) {
    showSystemAlert('Error', shownFailure(failure, SAVE_FAILED));
    putOff();
  }

  if (isNeedless) return <View style={styles.screen} />;
  return (
    <>
      <BackBar onBack={putOff} />
      <ScrollView style={styles.screen} contentContainerStyle={styles.column}>
        <AppText size="4xl" accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText style={styles.subtitle}>{t('subtitle')}</AppText>
        <AppPressable
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isAgreed }}
          disabled={isBusy}
          onPress={() => setIsAgreed(!isAgreed)}
          style={styles.choice}
        >
          <Box size={24} color={isAgreed ? tints.strongOrange : greys.muted} />
          <AppText style={styles.choiceLabel}>{t('agreeLabel')}</AppText>
        </AppPressable>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('continue')}
          accessibilityState={{ busy: isBusy }}
          onPress={() => void run(() => answerWithin(save(), SAVE_WAIT_MS, SAVE_FAILED), goOnWithoutAnswer)}
          style={({ pressed }) => (isBusy || pressed) && styles.dimmed}
        >
          <LinearGradient colors={[greys.label, greys.ink]} style={styles.button}>
            {isBusy ? (
              <ActivityIndicator color="#FFFFFF" />
            ) : (
              <AppText style={styles.buttonLabel}>{t('continue')}</AppText>
            )}
          </LinearGradient>
        </AppPressable>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    justifyContent: 'center',
    padding: 24,
    paddingBottom: 96,
  },
  title: { color: greys.title, textAlign: 'center' },
  subtitle: { marginTop: 12, color: greys.body, textAlign: 'center', lineHeight: 24 },
  choice: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginVertical: 24,
  },
  choiceLabel: { flexShrink: 1, color: greys.ink },
  button: { height: 54, alignItems: 'center', justifyContent: 'center', borderRadius: 27 },
  buttonLabel: { color: '#FFFFFF', fontWeight: '600' },
  dimmed: { opacity: 0.7 },
});
