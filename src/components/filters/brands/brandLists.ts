import type { BrandSummary } from '@korvanta/api';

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
