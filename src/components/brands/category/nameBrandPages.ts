import { transformPlatformDeal } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';
import { shouldShowCategoryBrand } from '@korvanta/utils/deals/brandGrouping';
import { isItemPlatform } from '@korvanta/utils/deals/itemPlatforms';
import { type CatalogProduct, transformProductToProductDeal } from '@korvanta/utils/deals/listingDeal';
import { isRecord } from '@korvanta/utils/isRecord';
import { filledText } from '@korvanta/utils/texts';

export const NAME_BRAND_SECTION_PILLS_HEIGHT = 62;
export const TOP_PICKS_KEY = 'top-picks';

export const NAME_BRAND_CATEGORY_TITLES: Readonly<Record<string, string>> = {
  beauty: 'Beauty',
  clothing: 'Clothing',
  household: 'Household',
  sports: 'Sports',
  toys: 'Toys',
  tech: 'Tech',
};

const FIRST_DEALS = 5;

export interface NameBrandShelf {
  key: string;
  /** The top picks have none. */
  brand?: { brandName: string; brandSlug?: string; color?: string };
  deals: ProductDeal[];
}

interface NameBrandPage {
  topPicks: ProductDeal[];
  brands: NameBrandShelf[];
}

/** A member of the answer is a list of products, or holds one. */
function productsOf(member: unknown): CatalogProduct[] {
  const list = isRecord(member) && 'deals' in member ? member.deals : member;
  return Array.isArray(list)
    ? list.filter(isRecord).map((product) => product as unknown as CatalogProduct)
    : [];
}

/** The listing is the catalog's own; among its products can be those of other retailers. */
const dealOf = (product: CatalogProduct) =>
  isItemPlatform(product.platform) ? transformPlatformDeal(product) : transformProductToProductDeal(product);

const firstDeals = (products: CatalogProduct[]) => products.slice(0, FIRST_DEALS).map(dealOf);

export function readNameBrandPage({ top, ...members }: Record<string, unknown>): NameBrandPage {
  const brands = Object.entries(members).flatMap(([key, member]) => {
    const entry = isRecord(member) && 'name' in member ? member : {};
    const products = productsOf(member);
    if (!shouldShowCategoryBrand(products.length, entry.featured === true)) return [];
    const brand = {
      brandName: filledText(entry.name) ?? key,
      brandSlug: filledText(entry.slug),
      color: filledText(entry.color),
    };
    return [{ key: `brand-${brand.brandName}`, brand, deals: firstDeals(products) }];
  });
  return { topPicks: firstDeals(productsOf(top)), brands };
}

/** The first page's top picks, then each brand where it first comes. */
export function shelvesOf(pages: readonly NameBrandPage[]): NameBrandShelf[] {
  const topPicks = pages[0]?.topPicks ?? [];
  const shelves: NameBrandShelf[] = topPicks.length > 0 ? [{ key: TOP_PICKS_KEY, deals: topPicks }] : [];
  for (const shelf of pages.flatMap(({ brands }) => brands)) {
    if (!shelves.some(({ key }) => key === shelf.key)) shelves.push(shelf);
  }
  return shelves;
}

/** The room above a shelf, as a negative offset: the header's, whose pills have folded away for every shelf but the first. */
export const getNameBrandSectionViewOffset = (
  index: number,
  headerHeight: number,
  pillsHeight = NAME_BRAND_SECTION_PILLS_HEIGHT,
): number => (index === 0 ? -headerHeight : Math.min(0, pillsHeight - headerHeight));

/** Puts a shelf just under the header. */
export const getNameBrandSectionScrollToIndexParams = (...place: [index: number, headerHeight: number]) => ({
  index: place[0],
  animated: true,
  viewPosition: 0,
  viewOffset: getNameBrandSectionViewOffset(...place),
});
