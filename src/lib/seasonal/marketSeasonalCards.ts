import { getCachedCollections } from '@/lib/collections/collectionsCache';
import { isMarketBoard } from '@/lib/market-boards/boards';
import { pathSegments } from '@/lib/market-boards/links';
import { marketplaceSeasonalCards, seasonalCardPath } from '@/lib/market-boards/seasonalCards';
import { boardTile } from '@/lib/market-boards/tiles';
import { mapCollectionsPath } from '@/lib/navigation/collectionPaths';
import type { Collection } from '@korvanta/api';
import { isExpiredGiveawayCollection } from '@korvanta/collections/seasonalRules';
import { DEFAULT_MARKET, getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

const WITHOUT_DEALS = { includeDeals: false, fallbackCollectionsData: false };

const withLink = (card: Collection, link: string): Collection => ({
  ...card,
  deals: [],
  metadata: { ...card.metadata, graphic: { ...card.metadata?.graphic, link } },
});

function marketBoardPath(card: Collection, market: Market): string | undefined {
  const [root, slug, more] = pathSegments(seasonalCardPath(card).replace(/[?#].*/s, ''));
  const isCollection = (root === 'collections' || root === 'c') && !!slug && !more;
  return card.metadata?.graphic && isCollection && isMarketBoard(slug, market)
    ? `/collections/${slug}`
    : undefined;
}

function withAppRoute(card: Collection): Collection {
  const [path = '', query] = card.metadata?.graphic?.link?.split('?') ?? [];
  return path.startsWith('/collections/')
    ? withLink(card, mapCollectionsPath(path, query ? `?${query}` : ''))
    : card;
}

/** For a market without seasonal cards of its own: those of the US that lead somewhere in it. */
export async function getMarketSeasonalCards(market: Market): Promise<Collection[]> {
  const [lent, boards] = await Promise.all([
    getCachedCollections({ ...WITHOUT_DEALS, types: ['seasonal'], marketplace: DEFAULT_MARKET }),
    getCachedCollections({ ...WITHOUT_DEALS, types: [], marketplace: market }),
  ]);
  const cards = lent.filter((card) => !isExpiredGiveawayCollection(card));
  const others = cards.filter((card) => !marketBoardPath(card, market));
  const relinked = marketplaceSeasonalCards(
    others,
    boards.map(boardTile),
    getMarketplaceCapabilities(market),
    undefined,
    'android',
  );
  const bySlug = new Map(relinked.map((card) => [card.slug, card]));

  return cards
    .flatMap((card) => {
      const board = marketBoardPath(card, market);
      return board ? withLink(card, board) : (bySlug.get(card.slug) ?? []);
    })
    .map(withAppRoute);
}
