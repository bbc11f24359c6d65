import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { getLikeKey, getLikeMarketplaceId } from './likedEntries';

const PAGE_SIZE = 20;

export interface LikesNow {
  likedKeys: ReadonlySet<string>;
  /** Ends when the backend has answered all presses on hearts; another press puts another in its place. */
  settled: Promise<unknown>;
}

/** What was read of the list of liked deals. */
export interface ReadLikes {
  deals: readonly ProductDeal[];
  /** The likes that the last page was taken from. Without them, each of the deals was on it. */
  likedKeys?: ReadonlySet<string>;
}

/**
 * Asks for the page of liked deals that follows what was read. Each deal that was unliked since has left the list, and
 * the rest has moved up. An answer that a press has overtaken is asked for again.
 */
export async function askForLikedPage<Answer>(
  getLikes: () => LikesNow,
  read: ReadLikes,
  nextPage: number,
  ask: (page: number) => Promise<Answer>,
): Promise<{ answer: Answer; page: number; likedKeys: ReadonlySet<string> }> {
  for (;;) {
    const { settled } = getLikes();
    await settled;
    const { likedKeys } = getLikes();
    const unliked = read.deals.filter((deal) => {
      const key = getLikeKey(deal.asin, getLikeMarketplaceId(deal));
      return !likedKeys.has(key) && (read.likedKeys?.has(key) ?? true);
    });
    const page = Math.max(1, nextPage - Math.ceil(unliked.length / PAGE_SIZE));
    const answer = await ask(page);
    if (getLikes().settled === settled) return { answer, page, likedKeys };
  }
}
