import type { ProductDeal } from '@korvanta/utils';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import { isPlainRecord } from '../records';
import type { ApiRequestOptions, QueryParams } from '../types';
import { householdAisleEndpoints } from './aisles';
import { readCollection } from './collectionRecord';
import { platformDeals, platformDealsOnDemand } from './rawDealLists';

export const isCollection = (entry: unknown): entry is Collection =>
  isPlainRecord(entry) && typeof entry.slug === 'string' && typeof entry.title === 'string';

export interface CollectionGradient {
  type?: string;
  /** Degrees; 90 runs from left to right. */
  angle?: number;
  stops: { color: string; position?: number }[];
}

export interface CollectionGraphic {
  imageURL?: string;
  imageURLEs?: string;
  videoURL?: string;
  videoURLEs?: string;
  altText?: string;
  altTextEs?: string;
  width?: number | string;
  height?: number | string;
  title?: string;
  textColor?: string;
  showShopButton?: boolean;
  link?: string;
}

export interface CollectionGiveaway {
  drawDate?: string;
  startDate?: string;
  title?: string;
  description?: string;
  imageUrl?: string;
  badgeText?: string;
  activeText?: string;
  expiredText?: string;
  previousWinner?: string;
}

export interface CollectionCreator {
  name?: string;
  description?: string;
  pfpImageURL?: string;
  links?: string[];
  linksSubtext?: string;
  itemsSectionTitle?: string;
  showExploreSection?: boolean;
  maxExploreTotalItems?: number;
}

export interface CollectionMetadata {
  imageURL?: string;
  iconURL?: string;
  backgroundImageURL?: string;
  color?: string;
  linearGradient?: string[];
  linearGradientConfig?: CollectionGradient;
  seasonalLinearGradientConfig?: CollectionGradient;
  gradientStyle?: string;
  seasonalTitle?: string;
  seasonalDisplayMode?: string;
  graphic?: CollectionGraphic;
  giveaway?: CollectionGiveaway;
  creator?: CollectionCreator;
  category?: string;
}

/** A curated list of deals. Fields that the app doesn't know are carried along. */
export interface Collection {
  slug: string;
  /** May hold line breaks. */
  title: string;
  alternativeTitle?: string;
  image: string;
  buttonLabel: string;
  badge: string;
  types?: string[];
  typeOrderMap?: Record<string, number>;
  type_order_map?: Record<string, number>;
  deals?: ProductDeal[];
  metadata?: CollectionMetadata;
  isCustomCollection?: boolean;
  isFilteredView?: boolean;
}

interface CollectionItemsRequest {
  slug: string;
  page?: number;
  limit?: number;
  is_staged?: boolean;
  subcategories?: string | readonly string[];
  timeout?: number;
  top50Variant?: string;
}

export interface CollectionItems {
  deals: ProductDeal[];
  page: number;
  has_next: boolean;
  ig_word?: string;
}

export const collectionsEndpoints = {
  list:
    (client: ApiClient) =>
    async (query: QueryParams = {}, options?: ApiRequestOptions): Promise<Collection[]> => {
      const answer = await client.get<Collection[]>('/collections', query, options);
      // One entry that is no collection, or an odd one, must not cost the shopper the others.
      const collections = Array.isArray(answer) ? answer.map(readCollection).filter(isCollection) : answer;
      if (!query.includeDeals) return collections;
      return collections.map((collection) => {
        if (!collection.deals) return collection;
        const readDeals = platformDealsOnDemand(collection.deals);
        return {
          ...collection,
          get deals() {
            return readDeals();
          },
        };
      });
    },

  getBySlug:
    (client: ApiClient) =>
    async (slug: string, options?: ApiRequestOptions): Promise<Collection> =>
      client.get(`/collections/${pathSegment(slug)}`, undefined, options),

  /** A page of a collection. To be answered from a warmed request, both must write "page" and "limit" first. */
  getItems:
    (client: ApiClient) =>
    async (request: CollectionItemsRequest, options?: ApiRequestOptions): Promise<CollectionItems> => {
      const { slug, page = 1, limit = 20, is_staged, subcategories, timeout, top50Variant } = request;
      const answer = await client.get<CollectionItems>(
        `/collections/carousel/${pathSegment(slug)}`,
        { page, limit, is_staged: is_staged ? 'true' : undefined, subcategories, top50Variant },
        { ...options, timeout: timeout ?? options?.timeout },
      );
      return { ...answer, deals: platformDeals(answer.deals) };
    },

  ...householdAisleEndpoints,
};
