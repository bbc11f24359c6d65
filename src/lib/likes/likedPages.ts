import { PAGE_SIZE } from '@/lib/deals/loader/listPages';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { getLikeKey, getLikeMarketplaceId } from './likedEntries';

export interface LikesNow {
  likedKeys: ReadonlySet<string>;
  /** Ends when the presses on hearts are answered; another press puts another in its place. */
  settled: Promise<unknown>;
}

export const stillLiked = (deals: readonly ProductDeal[], likedKeys: ReadonlySet<string>): ProductDeal[] =>
  deals.filter((deal) => likedKeys.has(getLikeKey(deal.asin, getLikeMarketplaceId(deal))));

/**
 * Asks for the page of liked deals that follows those in `read`. Each of them that was unliked since has left the list,
 * and the rest has moved up. An answer that a press has overtaken is asked for again.
 */
export async function askForLikedPage<Answer>(
  getLikes: () => LikesNow,
  read: readonly ProductDeal[],
  nextPage: number,
  ask: (page: number) => Promise<Answer>,
): Promise<Answer> {
  for (;;) {
    const { settled } = getLikes();
    await settled;
    const unliked = read.length - stillLiked(read, getLikes().likedKeys).length;
    const answer = await ask(Math.max(1, nextPage - Math.ceil(unliked / PAGE_SIZE)));
    if (getLikes().settled === settled) return answer;
  }
}
