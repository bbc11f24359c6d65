import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import type { Collection } from '@korvanta/api';
import type { MarketplaceCapabilities } from '@korvanta/marketplace';
import { hasWebScheme } from '@korvanta/utils/webAddress';

import { collectionLinkSlug } from './links';
import { type BoardTile, type MapAddress, marketplaceBentoTiles } from './tiles';

export type SeasonalCard = Pick<Collection, 'slug' | 'deals' | 'metadata'>;

/** The router knows groups such as "(tabs)" by name; addresses don't have them. */
const withoutRouteGroups = (path: string) => path.replace(/\/?\([^/()]+\)\/?/g, '/').replace(/\/{2,}/g, '/');

/** The path or web address that a seasonal card opens. */
export function seasonalCardPath({ slug, metadata }: SeasonalCard): string {
  if (slug === 'promo-codes-only' || slug === 'promo_codes_only') return '/promo-codes';
  const link = metadata?.graphic?.link;
  if (!link) return `/collections/${slug}`;
  if (hasWebScheme(link)) return link;
  const [path = ''] = link.split(/[?#]/, 1);
  const cleaned = withoutRouteGroups(path) + link.slice(path.length);
  if (!URL.canParse(cleaned, WEB_ORIGIN)) return cleaned;
  const { pathname, searchParams } = new URL(cleaned, WEB_ORIGIN);
  return pathname === '/collection' ? `/collections/${collectionLinkSlug(searchParams) ?? slug}` : cleaned;
}

const PRIME_CARD = 'join-prime';

function primePage({ affiliate, amazon_domain }: MarketplaceCapabilities, surface: Surface): string {
  const query = new URLSearchParams({ tag: affiliate[surface] });
  return `https://www.${amazon_domain}/amazonprime?${query}`;
}

type Surface = keyof MarketplaceCapabilities['affiliate'];

/** The seasonal cards of the default market that lead somewhere in this one, with their links there. */
export function marketplaceSeasonalCards<Card extends SeasonalCard>(
  cards: readonly Card[],
  boards: readonly BoardTile[],
  descriptor: MarketplaceCapabilities,
  mapAddress?: MapAddress,
  surface: Surface = 'web',
): Card[] {
  const tiles = cards
    .filter((card) => card.metadata?.graphic)
    .map((card) => ({ card, href: seasonalCardPath(card), board: null }));

  return marketplaceBentoTiles<{ card: Card; href: string | null; board: BoardTile | null }>(
    tiles,
    boards,
    descriptor,
    mapAddress,
  ).flatMap(({ board, card, href }) => {
    const isPrime = card.slug === PRIME_CARD;
    if (!href || board || (isPrime && !descriptor.features.join_prime)) return [];
    const link = isPrime && !descriptor.is_default ? primePage(descriptor, surface) : href;
    const { giveaway, ...metadata } = card.metadata ?? {};
    return {
      ...card,
      deals: [],
      metadata: {
        ...metadata,
        graphic: { ...metadata.graphic, link },
        ...(giveaway && !hasWebScheme(link) && { giveaway }),
      },
    };
  });
}
