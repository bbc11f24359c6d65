import { useEffect, useEffectEvent, useState } from 'react';

import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { useGeoContext, useTrustPilotClicked } from '@/components/trustpilot/reviewAudience';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { takePromptTurn } from '@/lib/prompts/promptTurn';
import { parseSurveyTargeting } from '@/lib/reviews/powerUserSurvey';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { chooseSpinPrompt, type SpinReviewPromptVariant } from './power-user/chooseSpinPrompt';
import { usePowerUserSurveyPayload } from './usePowerUserSurveyPayload';

const SECTION = 'spin_wheel';
const PAUSE_MS = 500;

/** The pauses before the dialogs, and before the wheel returns. */
const PAUSES = ['won', 'lost', 'offer_accepted', 'bonus_granted'] as const;
type Step = SpinReviewPromptVariant | (typeof PAUSES)[number];

const Offer = lazySheet(async () => ({
  Sheet: (await import('./SurveyBonusSpinOfferModal')).SurveyBonusSpinOfferModal,
}));
const Survey = lazySheet(async () => ({
  Sheet: (await import('./PowerUserSurveyModal')).PowerUserSurveyModal,
}));
const StoreReview = lazySheet(async () => ({
  Sheet: (await import('./AppStoreReviewModal')).AppStoreReviewModal,
}));
const TrustPilot = lazySheet(async () => ({
  Sheet: (await import('@/components/trustpilot/TrustPilotModal')).TrustPilotModal,
}));

/** Whether no other prompt or page is in the way. */
function isWayClear(): boolean {
  const giveBack = takePromptTurn('after-spin');
  giveBack?.();
  return giveBack !== null;
}

interface Options {
  onBonusSpinGranted: () => void;
  /** The wheel's sheet stays open, and the dialogs stand over it. */
  isOverWheel?: boolean;
}

/**
 * What follows a spin of the wheel, all within its turn. The host draws `prompts`. If the shopper has moved on
 * meanwhile, the dialogs wait for the next spin.
 */
export function useSpinReviewPrompt({ onBonusSpinGranted, isOverWheel = false }: Options) {
  const { track } = useAnalytics();
  const targeting = parseSurveyTargeting(usePowerUserSurveyPayload());
  const flag = useFeatureFlag(FEATURE_FLAG_KEYS.MOBILE_SPIN_REVIEW_PROMPT_TYPE);
  const { countryCode } = useGeoContext();
  const isTrustpilotAllowed = !useTrustPilotClicked() && countryCode === 'US';
  const [step, setStep] = useState<Step | null>(null);
  usePromptHold('after-spin', step !== null);

  const endPause = useEffectEvent(async () => {
    if (step === 'offer_accepted') return setStep('power_user_survey');
    if (step === 'bonus_granted') {
      setStep(null);
      return onBonusSpinGranted();
    }
    const choice = await chooseSpinPrompt({ won: step === 'won', targeting, flag, isTrustpilotAllowed });
    if (!choice || !(isOverWheel || isWayClear())) return setStep(null);
    void track('spin_review_prompt_shown', choice);
    setStep(choice.variant);
  });
  useEffect(() => {
    if (!PAUSES.some((pause) => pause === step)) return;
    const timer = setTimeout(() => void endPause(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [step]);

  const maybeShowReviewPrompt = ({ won = true }: { won?: boolean } = {}) => setStep(won ? 'won' : 'lost');
  const dialog = (variant: SpinReviewPromptVariant) => ({
    visible: step === variant,
    onClose: () => setStep(null),
  });
  const prompts = (
    <>
      <Offer
        {...dialog('survey_bonus_spin_offer')}
        section={SECTION}
        onAccept={() => setStep('offer_accepted')}
      />
      <Survey
        {...dialog('power_user_survey')}
        section={SECTION}
        onSubmitted={({ bonusSpinGranted }) => bonusSpinGranted && setStep('bonus_granted')}
      />
      <TrustPilot {...dialog('trustpilot')} section={SECTION} />
      <StoreReview {...dialog('app_review')} source={SECTION} />
    </>
  );
  return { maybeShowReviewPrompt, prompts };
}
