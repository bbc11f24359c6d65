import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_NOTIFICATIONS as KEYS } from '@korvanta/constants';
import { randomUuid } from '@korvanta/utils/randomUuid';

/** The deal that a survey is shown and answered for. */
export interface SurveyDealData {
  asin: string;
  deal_hash: string | null;
  user_id: string | null;
  isFirstFeedback?: boolean;
}

type SurveyDeal = { asin: string; deal_hash?: string | null };

const PENDING_KEYS = [
  KEYS.PENDING_REVIEW_PROMPT,
  KEYS.PENDING_REVIEW_PROMPT_DEAL_HASH,
  KEYS.PENDING_REVIEW_PROMPT_ASIN,
  KEYS.PENDING_REVIEW_PROMPT_REQUEST_ID,
] as const;

/** The four keys with what they held when they were read or written. */
export type PendingReviewPrompt = readonly (readonly [key: string, value: string | null])[];

/** One survey is armed at a time: this replaces any other. */
export async function armSurvey(deal: SurveyDeal): Promise<PendingReviewPrompt> {
  const values = ['true', deal.deal_hash ?? '', deal.asin ?? '', randomUuid()];
  const pending = PENDING_KEYS.map((key, place) => [key, values[place]!] as const);
  await storage.multiSet(pending);
  return pending;
}

export const readPendingSurvey = (): Promise<PendingReviewPrompt> => storage.multiGet(PENDING_KEYS);

export function isArmedFor(pending: PendingReviewPrompt, deal: SurveyDeal): boolean {
  const [flag, hash, asin] = pending.map(([, value]) => value);
  return flag === 'true' && ((!!hash && hash === deal.deal_hash) || (!!asin && asin === deal.asin));
}

export const disarmSurvey = (): Promise<void> => storage.multiRemove(PENDING_KEYS);

/** An arming that has come in between is never lost. */
export const clearPendingSurveyIfUnchanged = (pending: PendingReviewPrompt): Promise<boolean> =>
  storage.multiRemoveIfValuesMatch(pending);
