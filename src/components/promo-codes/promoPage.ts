import { marketBoardSlug } from '@/lib/market-boards/boards';
import type { Collection } from '@korvanta/api';
import { getPromoCategoryHref, isPromoCategorySlug } from '@korvanta/collections/promo-category-filters';
import type { MarketplaceCapabilities } from '@korvanta/marketplace';
import { marketDealProperties } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const PROMO_PAGE_SOURCE = 'promo_codes_page';

/** `clicked_deal_card` of a featured deal. */
export const featuredDealClick = (deal: ProductDeal, slug: string) => ({
  asin: deal.asin,
  deal: marketDealProperties(deal),
  source: PROMO_PAGE_SOURCE,
  source_path_breakdown: [PROMO_PAGE_SOURCE, `${slug}_collection`],
  collection_slug: slug,
});

/** A category goes by its plain name, which tells where it leads; the featured codes keep the market's. */
export function sortPromoCollections(collections: readonly Collection[], market: MarketplaceCapabilities) {
  const featuredSlug = marketBoardSlug('top50_promo_codes', market);
  const prefix = marketBoardSlug('', market);
  const categories = collections
    .filter(({ slug }) => slug !== featuredSlug)
    .map((collection) => {
      const isPrefixed = collection.slug.startsWith(prefix);
      const slug = collection.slug.slice(isPrefixed ? prefix.length : 0);
      return isPromoCategorySlug(slug) ? { ...collection, slug } : collection;
    });
  // Of those that lead to the same place, the first is shown.
  const places = categories.map(({ slug }) => getPromoCategoryHref(slug) ?? slug);
  return {
    featured: collections.find(({ slug }) => slug === featuredSlug),
    categories: categories.filter((_, index) => places.indexOf(places[index]!) === index),
  };
}
