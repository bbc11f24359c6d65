import { useEffect, useState } from 'react';

import { later } from '@/components/app-shell/later';
import { useAuth } from '@/hooks/useAuth';
import { useReviewPrompt } from '@/hooks/useReviewPrompt';
import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';

import type { SurveyHost } from './survey/surveyFeedback';

const ReviewSurveyModal = later(async () => (await import('./ReviewSurveyModal')).ReviewSurveyModal);

/** Asks how the deal was, once the shopper is back from the retailer. Until then it is no more than a listener. */
export function SlideSurvey({ namesShopper, ...host }: SurveyHost & { namesShopper?: boolean }) {
  const { deal } = host;
  const { user } = useAuth();
  const [survey, setSurvey] = useState<{ data: SurveyDealData; giveBackTurn: () => void }>();
  useReviewPrompt(deal, (data, giveBackTurn) => setSurvey({ data, giveBackTurn }));
  useEffect(() => survey?.giveBackTurn, [survey]);
  if (!survey) return null;
  return (
    <ReviewSurveyModal
      {...host}
      surveyData={namesShopper && user ? { ...survey.data, user_id: user.id } : survey.data}
      onClose={() => setSurvey(undefined)}
    />
  );
}
