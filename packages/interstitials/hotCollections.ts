import { DEFAULT_MARKET, type Market } from '@korvanta/marketplace';
import { ownEntry } from '@korvanta/utils/ownEntry';

/** By the category's name and by its key. */
export const CATEGORY_TO_COLLECTION_MAP = {
  Tech: 'hot50_tech',
  'Home & Kitchen': 'hot50_household',
  'Sports & Outdoors': 'hot50_sports',
  'Toys & Games': 'hot50_toys',
  'Food & Grocery': 'hot50_snacks',
  'Beauty & Personal Care': 'hot50_beauty',
  tech: 'hot50_tech',
  home_kitchen: 'hot50_household',
  sports_outdoors: 'hot50_sports',
  toys_games: 'hot50_toys',
  food_grocery: 'hot50_snacks',
  beauty_personal_care: 'hot50_beauty',
};

/** Only the default market has hot collections by category. */
export const getCollectionSlugForCategory = (category: string, market: Market = DEFAULT_MARKET): string =>
  (market === DEFAULT_MARKET && ownEntry(CATEGORY_TO_COLLECTION_MAP, category)) || 'top_50';
