import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { PromptDialog } from '@/components/design-system/popup/prompt-dialog';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { TextLink } from '@/components/design-system/TextLink';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { logger } from '@/lib/logger';
import { triggerSelection } from '@/lib/platform/haptics';
import {
  buildSurveySubmission,
  defaultSurveyConfig,
  markPowerUserSurveyCompleted,
  parseSurveyConfig,
  type PowerUserSurveyAnswers,
} from '@/lib/reviews/powerUserSurvey';
import { submitPowerUserSurveyToServer } from '@/lib/reviews/surveyBonusSpin';

import { Question } from './power-user/Question';
import { usePowerUserSurveyPayload } from './usePowerUserSurveyPayload';
import { useWhenShown } from './useWhenShown';

interface Props {
  visible: boolean;
  onClose: () => void;
  section?: string;
  /** Follows `onClose`. If the spin is granted late, it is called a second time. */
  onSubmitted?: (result: { bonusSpinGranted: boolean }) => void;
  /** Nothing is reported, saved or remembered. */
  testMode?: boolean;
}

/** A few questions for those who come every day, in return for a spin. Every opening starts empty. */
export function PowerUserSurveyModal({ visible, ...props }: Props) {
  return visible ? <SurveyForm {...props} /> : null;
}

function SurveyForm({
  onClose,
  section = 'mobile:top50',
  onSubmitted,
  testMode = false,
}: Omit<Props, 'visible'>) {
  const t = useTranslations('components.interstitials.powerUserSurvey');
  const { track } = useAnalytics();
  const payload = usePowerUserSurveyPayload();
  const [survey] = useState(() => parseSurveyConfig(payload) ?? defaultSurveyConfig(t));
  const [answers, setAnswers] = useState<PowerUserSurveyAnswers>({});
  const [hasFailed, setHasFailed] = useState(false);
  const { isBusy, run } = useOneAtATime();
  const keyboard = useKeyboardHeight();
  const { height } = useWindowDimensions();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const submission = buildSurveySubmission(survey, answers, section);
  const report = (event: string, details: object) =>
    !testMode && void track(event, { section, source: submission.source, ...details });
  useWhenShown(true, () => report('power_user_survey_shown', { survey_version: survey.version }));

  function dismiss() {
    if (isBusy) return;
    Keyboard.dismiss();
    triggerSelection();
    report('power_user_survey_dismissed', { survey_version: survey.version });
    onClose();
  }

  async function save(): Promise<boolean> {
    report('power_user_survey_submitted', submission);
    const { bonusSpinGranted, failed } = await submitPowerUserSurveyToServer(submission, {
      onLateGrant() {
        report('survey_bonus_spin_granted', { late: true });
        onSubmitted?.({ bonusSpinGranted: true });
      },
    });
    if (failed) throw new Error('Survey was not saved');
    if (bonusSpinGranted) report('survey_bonus_spin_granted', {});
    await markPowerUserSurveyCompleted().catch((error) =>
      logger.warn('[PowerUserSurvey] Failed to persist completion', error),
    );
    return bonusSpinGranted;
  }

  async function send() {
    setHasFailed(false);
    Keyboard.dismiss();
    triggerSelection();
    if (testMode) logger.info('[PowerUserSurvey] Test submission (not sent)', submission);
    const bonusSpinGranted = !testMode && (await save());
    if (!isOpen.current) return;
    onClose();
    onSubmitted?.({ bonusSpinGranted });
  }

  function showFailure(error: unknown) {
    logger.warn('[PowerUserSurvey] Failed to submit', error);
    setHasFailed(true);
  }

  const maxHeight = keyboard > 0 ? height - keyboard - 32 : height * 0.88;
  return (
    <PromptDialog visible onRequestClose={dismiss} testID="power-user-survey">
      <View style={[popupTokens.prompt.surface, { maxHeight, marginBottom: keyboard }]}>
        <View style={styles.close}>
          <IconAction
            size={32}
            hitSlop={8}
            accessibilityLabel={t('dismissAria')}
            disabled={isBusy}
            onPress={dismiss}
          >
            <X size={18} color={greys.ink} />
          </IconAction>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <AppText role="heading" size="xl" style={styles.title}>
            {t('title')}
          </AppText>
          <AppText size="sm" style={styles.body}>
            {t('body')}
          </AppText>
          <AppText size="sm" style={styles.offer}>
            {t('bonusSpinOffer')}
          </AppText>
          {survey.questions.map((question) => (
            <Question
              key={question.id}
              question={question}
              answer={answers[question.id]}
              disabled={isBusy}
              onChange={(answer) => setAnswers((given) => ({ ...given, [question.id]: answer }))}
            />
          ))}
        </ScrollView>
        <View style={styles.footer}>
          {hasFailed && (
            <AlertText size="sm" style={styles.error}>
              {t('submitError')}
            </AlertText>
          )}
          <PrimaryAction
            label={t('cta')}
            size="compact"
            loading={isBusy}
            disabled={submission.responses.every(({ value }) => value.length === 0)}
            onPress={() => void run(send, showFailure)}
          />
          <TextLink accessibilityRole="button" size="xs" style={styles.skip} onPress={dismiss}>
            {t('skip')}
          </TextLink>
        </View>
      </View>
    </PromptDialog>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 14, right: 14, zIndex: 1 },
  content: { gap: 8, padding: 24, paddingBottom: 16 },
  title: { marginHorizontal: 24, fontWeight: '700', textAlign: 'center', color: greys.ink },
  body: { textAlign: 'center', color: greys.muted },
  offer: { fontWeight: '700', textAlign: 'center', color: tints.buttonOrange },
  footer: {
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: 4,
    borderTopWidth: 1,
    borderTopColor: greys.fill,
  },
  error: { marginBottom: 10, textAlign: 'center', color: tints.red },
  skip: { alignSelf: 'center', padding: 14, color: greys.muted },
});
