import type { BrandSummary, BrandTopDeal } from '@korvanta/api';

const OTHER = '#';

/** The letters of the brands index; the last collects every name that begins with none of the others. */
export const ALPHABET: readonly string[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', OTHER];

const JOINING_WORDS = ['&', '+', 'and', 'of', 'the', 'for', 'by'];
const FEWEST_DEALS_OF_A_SECTION = 5;

export function getBrandAlphaKey(name: string | null | undefined): string {
  const letter = (name ?? '').trim().charAt(0).toUpperCase();
  return ALPHABET.includes(letter) ? letter : OTHER;
}

export function getBrandInitials(name: string | null | undefined): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  const significant = words.filter((word) => !JOINING_WORDS.includes(word.toLowerCase()));
  const [first, second] = (significant.length > 0 ? significant : words).map((word) => [...word]);
  if (!first) return OTHER;
  const letters = second ? [first[0], second[0]] : first.length <= 2 ? first : [first[0]];
  return letters.join('').toUpperCase();
}

/** Without regard to case and accents. */
export function sortBrandsByName<Brand extends Pick<BrandSummary, 'brand_name'>>(
  brands: readonly Brand[],
): Brand[] {
  const { compare } = new Intl.Collator(undefined, { sensitivity: 'base' });
  return [...brands].sort((one, other) => compare(one.brand_name, other.brand_name));
}

/** Only letters that occur get an entry. */
export function groupBrandsByAlphabet<Brand extends Pick<BrandSummary, 'brand_name'>>(
  brands: readonly Brand[],
): Map<string, Brand[]> {
  const groups = new Map<string, Brand[]>();
  for (const brand of sortBrandsByName(brands)) {
    const letter = getBrandAlphaKey(brand.brand_name);
    if (!groups.get(letter)?.push(brand)) groups.set(letter, [brand]);
  }
  return groups;
}

export const sortBrandsByDealsCount = <Brand extends Pick<BrandSummary, 'deals_count'>>(
  brands: readonly Brand[],
): Brand[] => [...brands].sort((one, other) => (other.deals_count || 0) - (one.deals_count || 0));

export function getBrandTopDeals(
  { top_deals, top_deal }: Pick<BrandSummary, 'top_deals' | 'top_deal'>,
  limit = 4,
): BrandTopDeal[] {
  const listed = top_deals?.filter(Boolean);
  if (listed?.length) return listed.slice(0, limit);
  if (!top_deal?.image) return [];
  return [{ image: top_deal.image, stacking_discount_percentage: top_deal.stacking_discount_percentage }];
}

export function chunkItems<Item>(items: readonly Item[], size: number): Item[][] {
  if (size <= 0) return [[...items]];
  return Array.from({ length: Math.ceil(items.length / size) }, (_, chunk) =>
    items.slice(chunk * size, (chunk + 1) * size),
  );
}

export const shouldShowCategoryBrand = (dealCount: number, featured = false): boolean =>
  dealCount >= FEWEST_DEALS_OF_A_SECTION || (featured && dealCount > 0);
