import type { DealQuery } from '../catalog/filters';

export interface CollectionSeed {
  slug: string;
  title: string;
  types: string[];
  /** The deals it holds, as a deal list would be asked for them. */
  query: DealQuery;
  size: number;
  badge?: string;
  colors: [string, string];
  /** Place in the rows that the collection stands in. */
  order?: Record<string, number>;
  metadata?: Record<string, unknown>;
  /** The time from the backend's start until its giveaway is drawn. */
  drawnAfter?: number;
  /** How many of its first deals come without an ASIN. */
  withoutAsin?: number;
  /** The team has drawn nothing for it yet. */
  withoutArtwork?: boolean;
}

type Details = Partial<
  Pick<
    CollectionSeed,
    'size' | 'badge' | 'order' | 'metadata' | 'drawnAfter' | 'withoutArtwork' | 'withoutAsin'
  >
>;

export const collection = (
  slug: string,
  title: string,
  types: string[],
  colors: [string, string],
  query: DealQuery,
  details: Details = {},
): CollectionSeed => ({ slug, title, types, colors, query, size: 60, ...details });

export const PROMO_ONLY = {
  hasPromoCode: 'true',
  hasCoupon: 'false',
  hasLightningDeal: 'false',
  hasPriceDrop: 'false',
};
