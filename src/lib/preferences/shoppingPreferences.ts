import { FAVORITE_STORE_KEYS, type FavoriteStoreKey } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import {
  answersOf,
  newerAnswer,
  parseAnswer,
  type PreferenceAnswer,
  type PreferenceFormat,
  timeAfter,
} from './preferenceAnswer';
import { createPreferenceCopies, type PreferenceOwner, type PreferenceServices } from './preferenceCopies';

export const SHOPPING_PREFERENCES_KEY = 'onboarding_shopping_preferences_v1';

const MEMBERSHIP_ANSWERS = [null, 'yes', 'no', 'not_sure'] as const;
export type MembershipAnswer = (typeof MEMBERSHIP_ANSWERS)[number];
export type Memberships = Record<'amazon_prime' | 'walmart_plus', MembershipAnswer>;

/** Where a shopper likes to shop, and what they are a member of. Null was never asked. */
export interface ShoppingPreferences {
  version: 1;
  stores: PreferenceAnswer<FavoriteStoreKey[]> | null;
  memberships: PreferenceAnswer<Memberships> | null;
}

export type ShoppingAnswer = Pick<PreferenceAnswer<unknown>, 'status'> &
  ({ question: 'stores'; value: FavoriteStoreKey[] } | { question: 'memberships'; value: Memberships });

export const emptyMemberships = (): Memberships => ({ amazon_prime: null, walmart_plus: null });

export const emptyShoppingPreferences = (): ShoppingPreferences => parseShoppingPreferences(null);

const isMembershipAnswer = (value: unknown): value is MembershipAnswer =>
  MEMBERSHIP_ANSWERS.some((answer) => answer === value);

function parseMemberships(value: unknown): Memberships | null {
  if (!isRecord(value)) return null;
  const { amazon_prime, walmart_plus } = value;
  return isMembershipAnswer(amazon_prime) && isMembershipAnswer(walmart_plus)
    ? { amazon_prime, walmart_plus }
    : null;
}

const parseStores = (value: unknown) =>
  Array.isArray(value) ? FAVORITE_STORE_KEYS.filter((key) => value.includes(key)) : null;

export function parseShoppingPreferences(value: unknown): ShoppingPreferences {
  const { stores, memberships } = answersOf(value);
  return {
    version: 1,
    stores: parseAnswer(stores, parseStores, []),
    memberships: parseAnswer(memberships, parseMemberships, emptyMemberships()),
  };
}

export const mergeShoppingPreferences = (
  first: ShoppingPreferences,
  second: ShoppingPreferences,
): ShoppingPreferences => ({
  version: 1,
  stores: newerAnswer(first.stores, second.stores),
  memberships: newerAnswer(first.memberships, second.memberships),
});

export const SHOPPING_PREFERENCES_FORMAT: PreferenceFormat<ShoppingPreferences> = {
  key: SHOPPING_PREFERENCES_KEY,
  parse: parseShoppingPreferences,
  merge: mergeShoppingPreferences,
};

export function createShoppingPreferencesRepository(services: PreferenceServices<ShoppingPreferences>) {
  const copies = createPreferenceCopies(SHOPPING_PREFERENCES_FORMAT, services);
  const { read, saveChange, saveAccount, sync } = copies;

  /** What it gives holds the stores in the order in which they were chosen; later reads put them in order. */
  function saveAnswer(userId: string | null, { question, status, value }: ShoppingAnswer) {
    const stored = read(userId);
    const emptyValue = question === 'stores' ? [] : emptyMemberships();
    const updatedAt = timeAfter(stored[question]);
    const answer = { status, updatedAt, value: status === 'skipped' ? emptyValue : value };
    return saveChange(userId, { ...stored, [question]: answer });
  }

  /** The answers to open the questions with. Never fails: what is on the device comes with the failure. */
  async function loadDraft(
    user: PreferenceOwner | null,
  ): Promise<{ preferences: ShoppingPreferences; syncError?: unknown }> {
    const account = parseShoppingPreferences(user?.user_metadata?.[SHOPPING_PREFERENCES_KEY]);
    const readMerged = () => mergeShoppingPreferences(account, read(user?.id ?? null));
    try {
      if (user) {
        saveAccount(user.id, account);
        await sync(user.id);
      }
      return { preferences: readMerged() };
    } catch (syncError) {
      return { preferences: readMerged(), syncError };
    }
  }

  return { ...copies, saveAnswer, loadDraft };
}

export type ShoppingPreferencesRepository = ReturnType<typeof createShoppingPreferencesRepository>;
