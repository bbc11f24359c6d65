import {
  AMAZON_CATEGORY_TO_DEAL_CATEGORY_ID,
  AMAZON_TO_UI_CATEGORY_MAP,
  COMMUNITY_CATEGORIES,
  DEAL_CATEGORY_IDS,
  DEAL_CATEGORY_VALUES,
  type CommunityCategory,
  type DealCategoryId,
} from '@korvanta/constants/dealCategories';

import { snakeCase } from '../snakeCase';

/** "Patio, Lawn & Garden" and "patio lawn and garden" have one key. */
const keyOf = (text: string) => snakeCase(text.replaceAll('&', 'and'));

const CATEGORY_BY_KEY = new Map<string, DealCategoryId>([
  ...DEAL_CATEGORY_IDS.flatMap((id): [string, DealCategoryId][] => [
    [keyOf(id), id],
    [keyOf(DEAL_CATEGORY_VALUES[id]), id],
  ]),
  ...Object.entries(AMAZON_CATEGORY_TO_DEAL_CATEGORY_ID).map(([name, id]) => [keyOf(name), id] as const),
]);

/** Our category for a retailer's category text, or for the first known piece of a path of them. */
export function resolveDealCategoryId(category: string | null | undefined): DealCategoryId | null {
  if (!category?.trim()) return null;
  const pieces = [category, ...category.split(/[>|/]/)];
  return pieces.map((piece) => CATEGORY_BY_KEY.get(keyOf(piece))).find(Boolean) ?? null;
}

/** What members and older backends call some of the categories. */
const COMMUNITY_ALIASES = new Map<string, CommunityCategory>([
  ...COMMUNITY_CATEGORIES.map((category) => [category, category] as const),
  ['electronics', 'tech'],
  ['home', 'home_kitchen'],
  ['kitchen', 'home_kitchen'],
  ['fashion', 'clothing_shoes_jewelry'],
  ['beauty', 'beauty_personal_care'],
  ['grocery', 'food_grocery'],
  ['toys', 'toys_games'],
]);

export function normalizeCommunityCategory(category: string | null | undefined): CommunityCategory | null {
  return COMMUNITY_ALIASES.get(category?.trim().toLowerCase() ?? '') ?? null;
}

export function normalizeCommunityCategories(categories: readonly string[]): CommunityCategory[] {
  return [...new Set(categories.map(normalizeCommunityCategory).filter((category) => category !== null))];
}

/** All community categories, those of the list first and in its order. */
export function completeCommunityCategories(preferred: readonly string[]): CommunityCategory[] {
  return [...new Set([...normalizeCommunityCategories(preferred), ...COMMUNITY_CATEGORIES])];
}

/** The English names of our categories for Amazon's names; names that we don't know are left out. */
export function mapAmazonCategoriesToUI(names: readonly string[]): string[] {
  const known = names.filter((name) => Object.hasOwn(AMAZON_TO_UI_CATEGORY_MAP, name));
  return [...new Set(known.map((name) => AMAZON_TO_UI_CATEGORY_MAP[name]!))];
}
