import { FASHION_ENTRY_COLLECTION } from '@/constants/fashion';
import type { SearchPreview } from '@/hooks/useSearchPreview';
import type { Collection } from '@korvanta/api';
import type { BrandSummary } from '@korvanta/api/endpoints/brands';
import type { SearchableStore } from '@korvanta/constants/searchableStores';

/** `text` names the row in events: a store's key, a collection's slug, a brand's name, or the words. */
export type SearchLandingRow = { text: string } & (
  | { type: 'store'; store: SearchableStore }
  | { type: 'collection'; collection: Pick<Collection, 'slug' | 'title'> }
  | { type: 'brand'; brand: BrandSummary }
  | { type: 'recent' | 'suggestion' }
);

type SearchHits = Pick<
  SearchPreview,
  | 'query'
  | 'matchedStores'
  | 'matchedCollections'
  | 'matchedBrands'
  | 'filteredRecentSearches'
  | 'suggestions'
>;

const HIDDEN_SLUGS = new Set(['harlid_reports']);

export const filterSearchDiscoveryCollections = <Entry extends { slug: string }>(
  collections: readonly Entry[],
) => collections.filter(({ slug }) => !HIDDEN_SLUGS.has(slug));

/** What a query may mean, the surest first. Within a category, only words are offered. */
export function buildLandingRows(hits: SearchHits, isScoped: boolean): SearchLandingRow[] {
  const words = [
    ...hits.filteredRecentSearches.map((text) => ({ type: 'recent' as const, text })),
    ...hits.suggestions.map((text) => ({ type: 'suggestion' as const, text })),
  ];
  if (isScoped) return words;

  const brands = hits.matchedBrands.map((brand) => ({
    type: 'brand' as const,
    text: brand.brand_name,
    brand,
  }));
  const isTyped = ({ text }: { text: string }) => text.toLowerCase() === hits.query.trim().toLowerCase();
  return [
    ...hits.matchedStores.map((store) => ({ type: 'store' as const, text: store.key, store })),
    ...filterSearchDiscoveryCollections(hits.matchedCollections).map((collection) => ({
      type: 'collection' as const,
      text: collection.slug,
      collection,
    })),
    ...brands.filter(isTyped),
    ...words,
    ...brands.filter((row) => !isTyped(row)),
  ];
}

/** The cards that are offered before anything is typed. */
export const withFashionFirst = (collections: readonly Collection[]): Collection[] => [
  FASHION_ENTRY_COLLECTION,
  ...filterSearchDiscoveryCollections(collections).filter(
    ({ slug }) => slug !== FASHION_ENTRY_COLLECTION.slug,
  ),
];
