import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import type { Collection } from '@korvanta/api';
import type { MarketplaceCapabilities } from '@korvanta/marketplace';

import { localizeLink, pathSegments } from './links';
import { isMarketplaceRouteAvailable } from './routeAvailability';

/** A collection as a tile shows it. */
export interface BoardTile {
  slug: string;
  title: string;
  image: string | null;
}

interface Tile {
  href?: string | null;
  board?: BoardTile | null;
  /** The tile has no content of its own. */
  empty?: boolean;
}

/** Another address for a page that the market lacks, or nothing to keep the address. */
export type MapAddress = (address: string) => string | null | undefined;

export const boardTile = ({
  slug,
  title,
  image,
  metadata,
}: Pick<Collection, 'slug' | 'title' | 'image' | 'metadata'>): BoardTile => ({
  slug,
  title,
  image: metadata?.imageURL || metadata?.backgroundImageURL || image || null,
});

const boardPath = ({ slug }: BoardTile) => `/collections/${slug}`;

/**
 * Tiles that lead to what the market has: its own board of the same name, or one that no other tile shows.
 * Their number and order stay; a tile for which nothing is left has neither link nor board.
 */
export function marketplaceBentoTiles<AnyTile extends Tile>(
  tiles: readonly AnyTile[],
  boards: readonly BoardTile[],
  descriptor: MarketplaceCapabilities,
  mapAddress?: MapAddress,
): AnyTile[] {
  const { board_prefix, features } = descriptor;
  const isAvailable = ({ empty, href }: Tile) =>
    !empty && (!href || isMarketplaceRouteAvailable(href, descriptor));
  const offered = boards.filter(
    (board) =>
      isMarketplaceRouteAvailable(boardPath(board), descriptor) &&
      (features.collections || board.slug.startsWith(board_prefix)),
  );
  const used = new Set(tiles.filter(isAvailable).map(({ href }) => href));

  /** The place of the tile's link in this market. */
  const relink = ({ board, empty, href }: Tile): Partial<Tile> | undefined => {
    if (empty || !href) return undefined;
    const { href: path, pathname = '' } = localizeLink(href);
    const [page = '', slug, ...deeper] = pathSegments(pathname);
    if (page === 'giveaway' && !board) {
      const address = WEB_ORIGIN + path;
      return { href: mapAddress?.(address) ?? address };
    }
    if (!['collections', 'c'].includes(page) || !slug || deeper.length > 0) return undefined;
    const own = offered.find((other) => other.slug === board_prefix + slug);
    if (!own || used.has(boardPath(own))) return undefined;
    used.add(boardPath(own));
    return { href: boardPath(own), ...(board && { board: own }) };
  };

  const relinked = tiles.map((tile) => (isAvailable(tile) ? {} : relink(tile)));
  const unused = offered.filter((board) => board.image && !used.has(boardPath(board)));
  const spares = [...new Map(unused.map((board) => [board.slug, board])).values()];
  return tiles.map((tile, index) => {
    const change = relinked[index];
    if (change) return { ...tile, ...change };
    const board = spares.shift() ?? null;
    return { ...tile, href: board && boardPath(board), board };
  });
}
