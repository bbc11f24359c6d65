import type { BrandSummary } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';

/** The brands of an answer by name; entries without one are left out. */
export function readBrands(answer: unknown): BrandSummary[] {
  if (!Array.isArray(answer)) throw new Error('Invalid brands response');
  const { compare } = new Intl.Collator(undefined, { sensitivity: 'base' });
  return answer
    .filter((entry): entry is BrandSummary => isRecord(entry) && typeof entry.brand_name === 'string')
    .sort((first, second) => compare(first.brand_name, second.brand_name));
}

export const withFirst = (brands: BrandSummary[], first?: BrandSummary): BrandSummary[] =>
  first ? [first, ...brands.filter(({ brand_name }) => brand_name !== first.brand_name)] : brands;

/** The brands for a lower-cased term, the chosen one first. Until the search has answered, the list stands in. */
export function matchingBrands(
  list: BrandSummary[],
  selectedBrand: string,
  term: string,
  answer?: BrandSummary[],
): BrandSummary[] {
  const brands = answer ?? list.filter(({ brand_name }) => brand_name.toLowerCase().includes(term));
  return withFirst(
    brands,
    brands.find(({ brand_name }) => brand_name === selectedBrand),
  );
}
