import { router } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { useLikes } from '@/hooks/useLikes';
import { useIsFeedbackEnabled } from '@/hooks/useReviewPrompt';
import { useSavingsEnabled } from '@/hooks/useSavings';
import { logger } from '@/lib/logger';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';
import { getSurveyKey, openSurveys } from '@/lib/reviews/presentSurvey';
import { isStoreReviewFlagEnabled } from '@/lib/reviews/surveyFlags';
import { loadSavings } from '@/stores/savings-store';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { getDealSavingsAmount } from '@korvanta/utils/deals/dealPricing';
import { randomUuid } from '@korvanta/utils/randomUuid';

import { ReviewSurveyModal as SurveySheet } from './review-survey-bottom-sheet/ReviewSurveyModal';
import type { DealFeedbackSubmission, SavingsSnapshot } from './survey/submission';
import { createSurveyFeedback, type SurveyHost } from './survey/surveyFeedback';

/** The survey without its effects, for previews. */
export { SurveySheet };

/**
 * How long the survey keeps its turn after an answer: a prompt that the like triggers must find it taken, and the
 * sign-in sheet must have opened.
 */
const AFTERMATH_MS = 1000;

/** What follows from an answer belongs to the survey's turn, also once its sheet has gone. */
function keepingTheTurn(work: Promise<void>) {
  const release = holdPrompts('sheet');
  work
    .catch((error) => logger.warn('[Survey] Failed to handle an answer:', error))
    .finally(() => setTimeout(release, AFTERMATH_MS));
}

interface Props extends SurveyHost {
  surveyData: SurveyDealData;
  onClose: () => void;
}

/** One showing of the survey: turns the sheet's answers into their effects. */
export function ReviewSurveyModal({ surveyData, onClose, ...host }: Props) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const celebrates = useSavingsEnabled() && user !== null;
  const funnelFlag = useFeatureFlag(FEATURE_FLAG_KEYS.DEAL_FEEDBACK_STORE_REVIEW_FUNNEL);
  const feedback = createSurveyFeedback(host, {
    track,
    likes: useLikes(),
    isSignedIn: user !== null,
    asksForReview: useIsFeedbackEnabled() && isStoreReviewFlagEnabled(funnelFlag),
    thank: (tone) =>
      showToast(t(tone === 'success' ? 'positiveToast' : 'negativeToast'), { tone, placement: 'top' }),
  });
  const stage = useRef<'asking' | 'answered' | 'closed'>('asking');
  const purchase = useRef<{ submission: DealFeedbackSubmission; userId: string; isSaved: boolean }>(null);
  const identity = { asin: surveyData.asin, deal_hash: surveyData.deal_hash };
  const surveyKey = getSurveyKey(surveyData);

  const begin = useEffectEvent(() => {
    if (celebrates) loadSavings().catch(() => {});
    // One that was taken away with its slide has been reported before.
    if (openSurveys.has(surveyKey)) return;
    openSurveys.add(surveyKey);
    void track('deal_feedback_modal_shown', {
      ...identity,
      is_first_feedback: surveyData.isFirstFeedback ?? false,
    });
  });
  useEffect(() => begin(), []);

  function moveOn(next: 'answered' | 'closed') {
    stage.current = next;
    openSurveys.delete(surveyKey);
  }

  function answer(handle: () => Promise<void>) {
    if (stage.current !== 'asking') return;
    moveOn('answered');
    keepingTheTurn(handle());
  }

  function dismiss() {
    if (stage.current === 'closed') return;
    if (stage.current === 'asking') void track('deal_feedback_dismissed', identity);
    moveOn('closed');
    if (purchase.current?.isSaved) keepingTheTurn(feedback.followReviewPath(purchase.current.submission));
    onClose();
  }

  const isClosed = () => stage.current === 'closed';

  /** Every try carries the same id, and once the purchase is saved only the savings are loaded again. */
  async function confirmPurchase(submission: DealFeedbackSubmission): Promise<SavingsSnapshot> {
    if (!user) throw new Error('Purchase identity unavailable');
    purchase.current ??= {
      submission: { ...submission, event_id: randomUuid() },
      userId: user.id,
      isSaved: false,
    };
    const attempt = purchase.current;
    if (attempt.userId !== user.id) throw new Error('Purchase account changed');
    if (!attempt.isSaved) {
      moveOn('answered');
      await feedback.savePurchase(attempt.submission);
      attempt.isSaved = true;
      if (isClosed()) keepingTheTurn(feedback.followReviewPath(attempt.submission));
    }
    const { currency, yearly_savings, total_savings, year } = await loadSavings(true);
    const totalSavings = yearly_savings ?? total_savings;
    if (!Number.isFinite(totalSavings)) throw new Error('Savings could not be read');
    return {
      currency,
      year,
      totalSavings,
      savingsAmount: getDealSavingsAmount(host.deal),
    };
  }

  function seeSavings() {
    dismiss();
    router.push('/(profile)/savings');
  }

  return (
    <AppModal visible onRequestClose={dismiss}>
      <SurveySheet
        deal={host.deal}
        surveyData={surveyData}
        callbacks={{
          onPositiveFeedback: (submission) => answer(() => feedback.handlePositiveFeedback(submission)),
          onNegativeFeedback: (submission, showsToast) =>
            answer(() => feedback.handleNegativeFeedback(submission, showsToast)),
        }}
        onConfirmPurchase={celebrates && host.deal.deal_hash ? confirmPurchase : undefined}
        onSeeSavings={seeSavings}
        onClose={dismiss}
      />
    </AppModal>
  );
}
