import { useEffect, useState } from 'react';

import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { useGeoContext, useTrustPilotClicked } from '@/components/trustpilot/reviewAudience';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { useStableHandler } from '@/hooks/useStableHandler';
import { takePromptTurn } from '@/lib/prompts/promptTurn';
import { parseSurveyTargeting } from '@/lib/reviews/powerUserSurvey';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { chooseSpinPrompt, type SpinReviewPromptVariant } from './power-user/chooseSpinPrompt';
import { usePowerUserSurveyPayload } from './usePowerUserSurveyPayload';

const SECTION = 'spin_wheel';
const SURVEY_DELAY_MS = 500;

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

/** What follows a spin of the wheel. The host draws `prompts`; without the turn, the next spin asks. */
export function useSpinReviewPrompt(onBonusSpinGranted: () => void) {
  const { track } = useAnalytics();
  const targeting = parseSurveyTargeting(usePowerUserSurveyPayload());
  const flag = useFeatureFlag(FEATURE_FLAG_KEYS.MOBILE_SPIN_REVIEW_PROMPT_TYPE);
  const { countryCode } = useGeoContext();
  const isTrustpilotAllowed = !useTrustPilotClicked() && countryCode === 'US';
  const [visiblePrompt, setVisiblePrompt] = useState<SpinReviewPromptVariant | 'offer_accepted' | null>(null);

  // The turn is kept as a hold, which also covers the pause between offer and survey.
  usePromptHold('sheet', visiblePrompt !== null);
  useEffect(() => {
    if (visiblePrompt !== 'offer_accepted') return;
    const timer = setTimeout(() => setVisiblePrompt('power_user_survey'), SURVEY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [visiblePrompt]);

  const maybeShowReviewPrompt = useStableHandler(async ({ won = true }: { won?: boolean } = {}) => {
    const choice = await chooseSpinPrompt({ won, targeting, flag, isTrustpilotAllowed });
    const turn = choice && takePromptTurn();
    if (!turn) return;
    void track('spin_review_prompt_shown', choice);
    setVisiblePrompt(choice.variant);
    // By then the hold has taken over; a host that has gone holds nothing.
    setTimeout(turn, SURVEY_DELAY_MS);
  });

  const dialog = (variant: SpinReviewPromptVariant) => ({
    visible: visiblePrompt === variant,
    onClose: () => setVisiblePrompt(null),
  });
  const prompts = (
    <>
      <Offer
        {...dialog('survey_bonus_spin_offer')}
        section={SECTION}
        onAccept={() => setVisiblePrompt('offer_accepted')}
      />
      <Survey
        {...dialog('power_user_survey')}
        section={SECTION}
        onSubmitted={({ bonusSpinGranted }) => bonusSpinGranted && onBonusSpinGranted()}
      />
      <TrustPilot {...dialog('trustpilot')} section={SECTION} />
      <StoreReview {...dialog('app_review')} source={SECTION} />
    </>
  );
  return { maybeShowReviewPrompt, prompts };
}
