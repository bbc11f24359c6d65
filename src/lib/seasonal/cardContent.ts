import { collectionLinkSlug } from '@/lib/market-boards/links';
import type { Collection, CollectionGraphic } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const SEASONAL_CARD_DEALS = 4;

/** Never both. */
export interface SeasonalCardContent {
  deals: ProductDeal[];
  graphic: CollectionGraphic | null;
}

export function getSeasonalGraphic({ metadata }: Collection): CollectionGraphic | null {
  const graphic = metadata?.graphic;
  return graphic?.imageURL && Number(graphic.width) > 0 && Number(graphic.height) > 0 ? graphic : null;
}

export const prefersSeasonalGraphic = (collection: Collection): boolean =>
  collection.metadata?.seasonalDisplayMode !== 'deals' && !!getSeasonalGraphic(collection);

export const isPromoCodesCard = ({ slug }: Collection): boolean =>
  slug === 'promo-codes-only' || slug === 'promo_codes_only';

export const seasonalName = ({ metadata, title }: Collection): string => metadata?.seasonalTitle || title;

export const seasonalDealKey = (deal: ProductDeal): string => String(deal.asin || deal.id || '');

export function getSeasonalCardContent(collection: Collection): SeasonalCardContent {
  const deals = new Map<string, ProductDeal>();
  for (const deal of prefersSeasonalGraphic(collection) ? [] : (collection.deals ?? [])) {
    const key = deal?.image && seasonalDealKey(deal);
    if (key && !deals.has(key) && deals.size < SEASONAL_CARD_DEALS) deals.set(key, deal);
  }
  return { deals: [...deals.values()], graphic: deals.size > 0 ? null : getSeasonalGraphic(collection) };
}

/** The collection whose deals stand for the card. */
export function getSeasonalPreviewSlug(collection: Collection): string | null {
  const { slug, metadata } = collection;
  const link = metadata?.graphic?.link;
  const isPicture = prefersSeasonalGraphic(collection);
  if (metadata?.giveaway && isPicture) return null;
  if (isPromoCodesCard(collection)) return 'top50_promo_codes';
  if (link === '/(tabs)/top') return 'top_50';
  if (link === '/(tabs)/name-brand-deals') return 'name_brand_steals';
  if (link?.startsWith('/collection?')) {
    return collectionLinkSlug(new URLSearchParams(link.slice(link.indexOf('?') + 1))) ?? slug;
  }
  return link && isPicture ? null : slug;
}
