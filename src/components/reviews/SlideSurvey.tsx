import { Suspense, useEffect, useState } from 'react';

import { useReviewPrompt } from '@/hooks/useReviewPrompt';
import { retryableLazy } from '@/lib/retryableLazy';
import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';

import type { SurveyHost } from './survey/surveyFeedback';

const ReviewSurveyModal = retryableLazy(async () => ({
  default: (await import('./ReviewSurveyModal')).ReviewSurveyModal,
}));

/** Asks how the deal was, once the shopper is back from the retailer. Until then it is no more than a listener. */
export function SlideSurvey({ deal, getAnalyticsSource, getAnalyticsSourcePathBreakdown }: SurveyHost) {
  const [survey, setSurvey] = useState<{ data: SurveyDealData; giveBackTurn: () => void }>();
  useReviewPrompt(deal, (data, giveBackTurn) => setSurvey({ data, giveBackTurn }));
  useEffect(() => survey?.giveBackTurn, [survey]);
  if (!survey) return null;
  return (
    <Suspense>
      <ReviewSurveyModal
        deal={deal}
        getAnalyticsSource={getAnalyticsSource}
        getAnalyticsSourcePathBreakdown={getAnalyticsSourcePathBreakdown}
        surveyData={survey.data}
        onClose={() => setSurvey(undefined)}
      />
    </Suspense>
  );
}
