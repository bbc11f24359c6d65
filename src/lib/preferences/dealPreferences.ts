import {
  DEAL_CATEGORY_IDS,
  type DealCategoryId,
  FAVORITE_STORE_KEYS,
  type FavoriteStoreKey,
} from '@korvanta/constants';

import {
  answersOf,
  newerAnswer,
  parseAnswer,
  type PreferenceAnswer,
  type PreferenceFormat,
  timeAfter,
} from './preferenceAnswer';
import { createPreferenceCopies, type PreferenceServices } from './preferenceCopies';

export const DEAL_PREFERENCES_KEY = 'deal_preferences_v1';

export const DEAL_PRIORITIES = ['price', 'discount', 'brands'] as const;
export type DealPriority = (typeof DEAL_PRIORITIES)[number];

/** Which deals a shopper wants to see. The product's web profile edits the same answers. */
export interface DealPreferences {
  version: 1;
  blockedStores: PreferenceAnswer<FavoriteStoreKey[]> | null;
  categories: PreferenceAnswer<DealCategoryId[]> | null;
  /** The most important first. */
  priorities: PreferenceAnswer<DealPriority[]> | null;
}

type DealPreferenceField = Exclude<keyof DealPreferences, 'version'>;

export const emptyDealPreferences = (): DealPreferences => parseDealPreferences(null);

/** The known ids of an answer, each once and in its order. */
const parseIds = <Id>(answer: unknown, known: readonly Id[]) =>
  parseAnswer<Id[]>(
    answer,
    (value) => (Array.isArray(value) ? [...new Set<Id>(value)].filter((id) => known.includes(id)) : null),
    [],
  );

export function parseDealPreferences(value: unknown): DealPreferences {
  const { blockedStores, categories, priorities } = answersOf(value);
  return {
    version: 1,
    blockedStores: parseIds(blockedStores, FAVORITE_STORE_KEYS),
    categories: parseIds(categories, DEAL_CATEGORY_IDS),
    priorities: parseIds(priorities, DEAL_PRIORITIES),
  };
}

export const mergeDealPreferences = (first: DealPreferences, second: DealPreferences): DealPreferences => ({
  version: 1,
  blockedStores: newerAnswer(first.blockedStores, second.blockedStores),
  categories: newerAnswer(first.categories, second.categories),
  priorities: newerAnswer(first.priorities, second.priorities),
});

export const DEAL_PREFERENCES_FORMAT: PreferenceFormat<DealPreferences> = {
  key: DEAL_PREFERENCES_KEY,
  parse: parseDealPreferences,
  merge: mergeDealPreferences,
};

export function createDealPreferencesRepository(services: PreferenceServices<DealPreferences>) {
  const copies = createPreferenceCopies(DEAL_PREFERENCES_FORMAT, services);
  const save = (userId: string | null, preferences: DealPreferences) =>
    copies.save(userId, parseDealPreferences(preferences));

  function saveAnswer(userId: string | null, field: DealPreferenceField, value: readonly string[]) {
    const stored = copies.read(userId);
    const answer = { status: 'answered', updatedAt: timeAfter(stored[field]), value };
    return copies.saveChange(userId, parseDealPreferences({ ...stored, [field]: answer }));
  }

  return { ...copies, save, saveAnswer };
}

export type DealPreferencesRepository = ReturnType<typeof createDealPreferencesRepository>;
