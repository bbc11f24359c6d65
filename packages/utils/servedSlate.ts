import type { ProductDeal } from './deals/productDeal';
import { forgetWithShopper } from './forgetting';

type ServedDeal = Pick<ProductDeal, 'ranking_signals'>;

/** The search, feed or list of similar deals that the backend served the deal in. */
export const servedSlateId = ({ ranking_signals: signals }: ServedDeal): string | undefined =>
  signals?.search_id || signals?.slate_id || signals?.similar_id || undefined;

/** The deal's place in that list, from 1. */
export function servedRank({ ranking_signals: signals }: ServedDeal): number | undefined {
  const rank = signals?.served_rank;
  return typeof rank === 'number' && rank > 0 ? rank : undefined;
}

const KEPT = 500;

/** From which slate each deal was clicked last, null for none; the newest clicks last. */
const slatesOfClicks = new Map<string, string | null>();

forgetWithShopper(() => slatesOfClicks.clear());

export function rememberServedSlate(dealHash: string, slateId: string | null | undefined): void {
  slatesOfClicks.delete(dealHash);
  slatesOfClicks.set(dealHash, slateId ?? null);
  if (slatesOfClicks.size > KEPT) slatesOfClicks.delete(slatesOfClicks.keys().next().value!);
}

/** Null when the deal was clicked without a slate, undefined when it has not been clicked. */
export const lastServedSlateId = (dealHash: string | null | undefined): string | null | undefined =>
  dealHash ? slatesOfClicks.get(dealHash) : undefined;
