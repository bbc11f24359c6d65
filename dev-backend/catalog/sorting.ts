import type { Deal } from './deal';

/** Higher comes first. */
const ORDERS: Record<string, (deal: Deal) => number> = {
  recommended: (deal) => deal.score,
  lgbm: (deal) => deal.score,
  lgbm_b: (deal) => Number(deal.wire.lgbm_b_score ?? deal.score),
  newest: (deal) => deal.addedAt,
  discount: (deal) => deal.percentOff,
  priceAscending: (deal) => -deal.price,
  priceDescending: (deal) => deal.price,
  popularity: (deal) => deal.ratingsCount,
  reviews: (deal) => deal.ratingsCount,
  reviewRating: (deal) => deal.rating,
  mostLiked: (deal) => Number(deal.wire.likes_count ?? 0),
  endingSoon: (deal) => -(deal.endsAt ?? Number.MAX_SAFE_INTEGER),
};

/** The value that a sort orders by; a personalised or unknown sort gives the recommended order. */
export const sortValue = (sort: string | undefined): ((deal: Deal) => number) =>
  (sort && ORDERS[sort]) || (ORDERS.recommended as (deal: Deal) => number);

interface Position {
  value: number;
  hash: string;
}

/** Deals of equal value are ordered by their hash, so that a position names one place in the list. */
const compare = (a: Position, b: Position) =>
  b.value - a.value || (a.hash < b.hash ? -1 : a.hash > b.hash ? 1 : 0);

export function sortDeals(deals: Deal[], sort: string | undefined): Deal[] {
  const valueOf = sortValue(sort);
  return deals
    .map((deal) => ({ deal, value: valueOf(deal), hash: deal.hash }))
    .sort(compare)
    .map(({ deal }) => deal);
}

/** The deals behind a position, also when the deal that stood there has gone. */
export function dealsAfter(deals: Deal[], sort: string | undefined, position: Position): Deal[] {
  const valueOf = sortValue(sort);
  return deals.filter((deal) => compare(position, { value: valueOf(deal), hash: deal.hash }) < 0);
}
