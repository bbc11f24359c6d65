import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';

export type SurveyResponse = 'liked' | 'bought' | 'didnt_work' | 'didnt_like';

export interface DealFeedbackSubmission {
  asin: string;
  deal_hash: string | null;
  user_id: string | null;
  feedback_type: 'positive' | 'negative';
  response: SurveyResponse;
  reasons?: string[];
  is_first_feedback: boolean;
  timestamp: string;
  /** Of a purchase: the same for every try to save it. */
  event_id?: string;
}

/** The savings after a purchase. */
export interface SavingsSnapshot {
  currency?: string | null;
  totalSavings: number;
  savingsAmount: number;
  year?: number | null;
}

export function buildDealFeedbackSubmission(
  { asin, deal_hash, user_id, isFirstFeedback = false }: SurveyDealData,
  response: SurveyResponse,
  timestamp = new Date().toISOString(),
  reasons: string[] = [],
): DealFeedbackSubmission {
  const answer = { asin, deal_hash, user_id, response, is_first_feedback: isFirstFeedback, timestamp };
  if (response === 'liked' || response === 'bought') return { ...answer, feedback_type: 'positive' };
  if (response === 'didnt_work')
    return { ...answer, feedback_type: 'negative', reasons: ['deal_didnt_work', ...reasons] };
  return { ...answer, feedback_type: 'negative', reasons: reasons.length > 0 ? reasons : ['changed_mind'] };
}

export const formatSurveyRetailerName = (merchantName: string): string =>
  merchantName.trim().replace(/\.(com|net|org|co\.uk|io)$/i, '');
