/*
 * Turns brands, followed items or search results into one flat list of rows, each with its offset
 * and length. entriesOf chooses and orders the rows for the tab, and buildBrandIndex adds up their
 * heights, noting where each letter header begins.
 */
import type { BrandSummary } from '@korvanta/api';
import type { FavoriteItem } from '@korvanta/api/endpoints/favorites';
import { ALPHABET, groupBrandsByAlphabet, sortBrandsByDealsCount } from '@korvanta/utils/deals/brandGrouping';

/**
 * The offsets are summed from these two heights, so rows must be drawn exactly this high;
 * otherwise a jump to a letter lands beside it.
 */
export const BRAND_ROW_HEIGHT = 68;
export const LETTER_HEADER_HEIGHT = 38;
const POPULAR_BRANDS = 100;

export type BrandsTab = 'alpha' | 'popular' | 'following';

type Entry = { letter: string } | { brand: BrandSummary; rank?: number };

/** With its place in the list, which therefore measures nothing and reaches a letter in one step. */
export type BrandIndexItem = Entry & { key: string; offset: number; length: number };

/** Each name once, whatever its case: the first stays. */
export function distinctBrands(brands: readonly BrandSummary[]): BrandSummary[] {
  const byName = new Map<string, BrandSummary>();
  for (const brand of brands) {
    const name = brand.brand_name.toLowerCase();
    // Brands without a name are dropped. The Map keeps the order of first insertion, so the input
    // order survives.
    if (name && !byName.has(name)) byName.set(name, brand);
  }
  return [...byName.values()];
}

/** A followed brand that has no deals just now keeps its row. */
function followedBrands(brands: readonly BrandSummary[], followed: readonly FavoriteItem[]): BrandSummary[] {
  // The slug decides first, then the trimmed name in any case, and last a row is made up with 0
  // deals. Without a match or a name the made-up row is nameless, and distinctBrands drops it.
  const found = followed.map(({ slug, name: given = '' }) => {
    const name = given?.trim() ?? '';
    return (
      brands.find((brand) => brand.slug === slug) ??
      brands.find((brand) => brand.brand_name.toLowerCase() === name.toLowerCase()) ?? {
        brand_name: name,
        slug,
        deals_count: 0,
      }
    );
  });
  return distinctBrands(found);
}

export interface BrandIndexInputs {
  tab: BrandsTab;
  brands: readonly BrandSummary[];
  followed: readonly FavoriteItem[];
  /** While there is a query, these are all that is listed. */
  results?: readonly BrandSummary[];
}

function entriesOf({ tab, brands, followed, results }: BrandIndexInputs): Entry[] {
  const plain = (list: readonly BrandSummary[]) => list.map((brand) => ({ brand }));
  // An empty array counts as results too, so a search that finds nothing lists nothing rather than
  // the tab.
  if (results) return plain(results);
  if (tab === 'following') return plain(followedBrands(brands, followed));
  if (tab === 'popular') {
    const popular = sortBrandsByDealsCount(brands).slice(0, POPULAR_BRANDS);
    return popular.map((brand, place) => ({ brand, rank: place + 1 }));
  }
  const groups = groupBrandsByAlphabet(brands);
  return ALPHABET.flatMap((letter) => {
    const group = groups.get(letter);
    return group ? [{ letter }, ...plain(group)] : [];
  });
}

/**
 * Keys are made from brand names, so they are unique only if the brands and results passed in are
 * already distinct.
 */
export function buildBrandIndex(inputs: BrandIndexInputs) {
  const letterOffsets = new Map<string, number>();
  const items: BrandIndexItem[] = [];
  let offset = 0;
  for (const entry of entriesOf(inputs)) {
    const isHeader = 'letter' in entry;
    const length = isHeader ? LETTER_HEADER_HEIGHT : BRAND_ROW_HEIGHT;
    if (isHeader) letterOffsets.set(entry.letter, offset);
    items.push({
      ...entry,
      key: isHeader ? `header-${entry.letter}` : `brand-${entry.brand.brand_name}`,
      offset,
      length,
    });
    // A header of 38 and one brand of 68 put the next letter at 106.
    offset += length;
  }
  return { items, letterOffsets };
}
