import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { X } from '@/components/design-system/icons';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { ScrimPressArea } from '@/components/design-system/popup/ScrimPressArea';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { triggerLightImpact, triggerRigidImpact } from '@/lib/platform/haptics';
import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';

import { MorphSurface, Reveal, ScaleTouchableOpacity, WarmGlow } from './motion';
import { SavingsCelebration } from './SavingsCelebration';
import { QuestionStep, ReasonStep, TrustpilotStep } from './steps';
import {
  buildDealFeedbackSubmission,
  type DealFeedbackSubmission,
  type SavingsSnapshot,
  type SurveyResponse,
} from '../survey/submission';

interface Props {
  deal: { merchant_name?: string | null };
  surveyData: SurveyDealData;
  callbacks: {
    onPositiveFeedback(submission: DealFeedbackSubmission): void;
    onNegativeFeedback(submission: DealFeedbackSubmission, showToast: boolean): void;
  };
  onClose: () => void;
  /** With it, a pleased shopper is asked for a review there. */
  onOpenTrustpilot?: () => void;
  /** Without it, a purchase is a plain answer. */
  onConfirmPurchase?: (submission: DealFeedbackSubmission) => Promise<SavingsSnapshot>;
  onSeeSavings?: () => void;
}

/** What the shopper sees of the survey. It hands each answer to its host and sends nothing itself. */
export function ReviewSurveyModal({
  deal,
  surveyData,
  callbacks,
  onClose,
  onOpenTrustpilot,
  onConfirmPurchase,
  onSeeSavings,
}: Props) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  const [step, setStep] = useState<'initial' | 'dislike_reason' | 'trustpilot_prompt' | 'savings'>('initial');
  const [savings, setSavings] = useState<SavingsSnapshot>();
  const [failed, setFailed] = useState(false);
  const purchase = useRef<DealFeedbackSubmission>(null);
  const { run } = useOneAtATime();

  function close() {
    triggerLightImpact();
    onClose();
  }

  const confirmPurchase = () =>
    void run(
      async () => {
        setFailed(false);
        if (purchase.current) setSavings(await onConfirmPurchase?.(purchase.current));
      },
      () => setFailed(true),
    );

  function answer(response: SurveyResponse, reason?: string) {
    triggerRigidImpact();
    const submission = buildDealFeedbackSubmission(surveyData, response, undefined, reason ? [reason] : []);
    if (response === 'didnt_like' && !reason) return setStep('dislike_reason');
    if (response === 'bought' && onConfirmPurchase) {
      purchase.current = purchase.current ?? submission;
      setStep('savings');
      return confirmPurchase();
    }
    if (submission.feedback_type === 'negative') callbacks.onNegativeFeedback(submission, true);
    else {
      callbacks.onPositiveFeedback(submission);
      if (onOpenTrustpilot) return setStep('trustpilot_prompt');
    }
    onClose();
  }

  function review() {
    triggerRigidImpact();
    onOpenTrustpilot?.();
    onClose();
  }

  function seeSavings() {
    triggerLightImpact();
    onSeeSavings?.();
  }

  return (
    <View style={styles.backdrop} testID="deal-survey">
      <ScrimPressArea onPress={close} color={popupTokens.prompt.scrim} />
      <Reveal style={styles.card}>
        {step === 'savings' && <WarmGlow />}
        <MorphSurface morphKey={step}>
          <View style={styles.content}>
            {step === 'initial' && <QuestionStep onAnswer={answer} />}
            {step === 'dislike_reason' && (
              <ReasonStep
                merchantName={deal.merchant_name}
                onReason={(reason) => answer('didnt_like', reason)}
              />
            )}
            {step === 'trustpilot_prompt' && <TrustpilotStep onReview={review} onLater={close} />}
            {step === 'savings' && (
              <SavingsCelebration
                savings={savings}
                failed={failed}
                onRetry={confirmPurchase}
                onSeeSavings={seeSavings}
                onDismiss={close}
                onCounterSettled={triggerLightImpact}
              />
            )}
          </View>
        </MorphSurface>
        {step !== 'savings' && (
          <ScaleTouchableOpacity
            pressedScale={0.9}
            accessibilityLabel={t('closeA11y')}
            onPress={close}
            style={styles.close}
          >
            <X size={20} color={greys.muted} />
          </ScaleTouchableOpacity>
        )}
      </Reveal>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  card: {
    width: '100%',
    maxWidth: 400,
    borderRadius: 22,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  content: { padding: 20, paddingTop: 24 },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
