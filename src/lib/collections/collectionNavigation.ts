import type { Href } from 'expo-router';

import { getCategoryRouteForCollection } from '@/constants/categoryLandings';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import type { Collection } from '@korvanta/api';
import { getPromoCategoryParams, PROMO_CATEGORY_FILTERS } from '@korvanta/collections/promo-category-filters';
import { DEFAULT_MARKET, getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { getCollectionSurfaceBackgroundColor, NO_SURFACE_COLOR } from './collectionPresentation';

type CollectionRouteParams = Record<string, string | string[] | undefined>;

interface CollectionRoute {
  pathname: string;
  params: CollectionRouteParams;
}

type CollectionRouter = Record<'push' | 'navigate', (href: Href) => void>;

const LONGEST_PARAM = 6000;

/** The router decodes a parameter once more than it encodes it. */
export const encodeCollectionParam = (text: string): string => text.replaceAll('%', '%25');

function collectionParam(collection: Collection): string {
  const whole = encodeCollectionParam(JSON.stringify(collection));
  if (whole.length <= LONGEST_PARAM) return whole;
  return encodeCollectionParam(JSON.stringify({ ...collection, deals: undefined }));
}

/** A category of promo codes is no list of its own: it is its aisle, or a search, with the offers locked. */
function promoCategoryRoute(slug: string, params: CollectionRouteParams): CollectionRoute | null {
  const row = ownEntry(PROMO_CATEGORY_FILTERS, slug);
  if (!row) return null;
  const { collection: _record, slug: _slug, collectionSlug: _collectionSlug, ...kept } = params;
  return {
    pathname: `/${row.route ?? 'search'}`,
    params: { ...kept, ...getPromoCategoryParams(slug), category: row.category },
  };
}

function collectionRoute(collection: Collection, params: CollectionRouteParams): CollectionRoute {
  const { slug } = collection;
  const landing = params.categoryView === 'collection' ? undefined : getCategoryRouteForCollection(slug);
  const color = getCollectionSurfaceBackgroundColor(collection);
  return {
    pathname: `/${landing ?? 'collection'}`,
    params: {
      ...params,
      collection: collectionParam(collection),
      slug,
      ...(color !== NO_SURFACE_COLOR && { color }),
    },
  };
}

export function navigateToCollection(
  router: CollectionRouter,
  collection: Collection,
  params: CollectionRouteParams = {},
  mode: keyof CollectionRouter = 'push',
): void {
  router[mode]((promoCategoryRoute(collection.slug, params) ?? collectionRoute(collection, params)) as Href);
}

/** Returns whether it navigated; a press soon after another one does nothing. */
export const navigateToCollectionOnce = (
  router: CollectionRouter,
  collection: Collection,
  params?: CollectionRouteParams,
): boolean => runWithNavigationLock(() => navigateToCollection(router, collection, params, 'navigate'));

/** Where a link that has reached the collection screen belongs instead. */
export function getCollectionLandingRedirect(
  params: CollectionRouteParams,
  slug?: string,
  market: Market = DEFAULT_MARKET,
): CollectionRoute | null {
  if (params.categoryView === 'collection') return null;
  const linkedSlug = typeof params.slug === 'string' ? params.slug : '';
  const promoRoute = promoCategoryRoute(linkedSlug || slug || '', params);
  if (promoRoute) return promoRoute;

  if (!getMarketplaceCapabilities(market).features.category_redirects) return null;
  const landing = getCategoryRouteForCollection(slug || linkedSlug);
  if (!landing) return null;
  const { collection } = params;
  return {
    pathname: `/${landing}`,
    params:
      typeof collection === 'string' ? { ...params, collection: encodeCollectionParam(collection) } : params,
  };
}
