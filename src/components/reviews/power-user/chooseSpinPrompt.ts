import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { isPowerUserSurveyEligible, type PowerUserSurveyTargeting } from '@/lib/reviews/powerUserSurvey';
import { isAppStoreReviewEligible } from '@/lib/reviews/storeReview';
import type { FeatureFlagValue } from '@korvanta/constants';

export type SpinReviewPromptVariant =
  'survey_bonus_spin_offer' | 'power_user_survey' | 'trustpilot' | 'app_review';

interface Spin {
  won: boolean;
  targeting: PowerUserSurveyTargeting;
  /** Names the kind of review that is preferred. */
  flag: FeatureFlagValue;
  isTrustpilotAllowed: boolean;
}

const log = (line: string) => logger.log({ context: LOG_CONTEXTS.RELEASE }, `[SpinReview] ${line}`);

/** The survey is offered first, after a win as after a loss; a review is asked for only after a win. */
export async function chooseSpinPrompt({
  won,
  targeting,
  flag,
  isTrustpilotAllowed,
}: Spin): Promise<Record<'variant' | 'preferred', SpinReviewPromptVariant> | null> {
  if (await isPowerUserSurveyEligible(targeting)) {
    log('Showing survey_bonus_spin_offer');
    return { variant: 'survey_bonus_spin_offer', preferred: 'survey_bonus_spin_offer' };
  }
  if (!won) return null;

  const [preferred, other] =
    flag === 'app_review' ? (['app_review', 'trustpilot'] as const) : (['trustpilot', 'app_review'] as const);
  const isAllowed = { trustpilot: isTrustpilotAllowed, app_review: await isAppStoreReviewEligible() };
  log(
    `flag=${flag}, preferred=${preferred}, trustpilotOk=${isAllowed.trustpilot}, appReviewOk=${isAllowed.app_review}`,
  );
  const variant = [preferred, other].find((kind) => isAllowed[kind]);
  if (!variant) {
    log('Neither variant eligible, skipping');
    return null;
  }
  log(`Showing: ${variant} (preferred: ${preferred}${variant === preferred ? '' : ', fell back'})`);
  return { variant, preferred };
}
