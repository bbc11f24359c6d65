import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useDealPreferences } from '@/hooks/useDealPreferences';
import { useShoppingPreferences } from '@/hooks/useShoppingPreferences';
import { logger } from '@/lib/logger';
import {
  DEAL_PREFERENCES_KEY,
  type DealPriority,
  parseDealPreferences,
} from '@/lib/preferences/dealPreferences';
import { changeList } from '@/lib/preferences/preferenceAnswer';
import type { PreferenceOwner } from '@/lib/preferences/preferenceCopies';
import {
  dealPreferencesStorage,
  hasUnsentPreferences,
  shoppingPreferencesStorage,
  syncShoppingPreferences,
} from '@/lib/preferences/preferencesStorage';
import { subscribeDevicePreferences } from '@/lib/preferences/subscribeDevicePreferences';
import type { DealCategoryId, FavoriteStoreKey } from '@korvanta/constants';

const LONGEST_LOAD_MS = 3000;

export const SECTIONS = ['stores', 'categories', 'blockedStores', 'priorities'] as const;
export type Section = (typeof SECTIONS)[number];

export interface PreferencesDraft {
  stores: readonly FavoriteStoreKey[];
  categories: readonly DealCategoryId[];
  blockedStores: readonly FavoriteStoreKey[];
  priorities: readonly DealPriority[];
}

export type PreferencesMessage = 'loadError' | 'savedLocally' | 'savedForGuest' | 'saved' | 'saveError';

/** Brings the account's answers to the device. An account that refuses is no failure: it is asked again later. */
async function fetchAnswers(user: PreferenceOwner | null): Promise<void> {
  if (user) {
    const account = parseDealPreferences(user.user_metadata?.[DEAL_PREFERENCES_KEY]);
    dealPreferencesStorage.saveAccount(user.id, account);
    await dealPreferencesStorage.sync(user.id).catch(() => {});
  }
  await shoppingPreferencesStorage.loadDraft(user);
}

function writeAnswer(userId: string | null, section: Section, draft: PreferencesDraft): void {
  if (section !== 'stores') dealPreferencesStorage.saveAnswer(userId, section, draft[section]);
  else
    shoppingPreferencesStorage.saveAnswer(userId, {
      question: section,
      status: 'answered',
      value: [...draft.stores],
    });
}

interface Changes {
  section: Section;
  /** The stored answers to which the last change was made. */
  before: PreferencesDraft;
  after: PreferencesDraft;
}

/** The stored answers as they are now, with what was added and without what was removed. */
const withChanges = (saved: PreferencesDraft, { section, before, after }: Changes): PreferencesDraft => ({
  ...saved,
  [section]: changeList<string>(before[section], after[section], saved[section]),
});

/**
 * The answers of one shopper: the stored ones, and over them the changes of the open section. So an answer of the
 * account that comes late, or from another phone, still shows and is never written over.
 */
export function usePreferencesEditor(firstSection?: Section) {
  const { user } = useAuth();
  const { stores } = useShoppingPreferences(user);
  const { categories, blockedStores, priorities } = useDealPreferences();
  const [isLoaded, setIsLoaded] = useState(false);
  const [section, setSection] = useState(firstSection);
  const [changes, setChanges] = useState<Changes>();
  const [message, setMessage] = useState<PreferencesMessage>();
  const isInAccount = useSyncExternalStore(
    subscribeDevicePreferences,
    () => !user || !hasUnsentPreferences(user.id),
  );

  const saved: PreferencesDraft = {
    stores: stores?.value ?? [],
    categories: categories?.value ?? [],
    blockedStores: blockedStores?.value ?? [],
    priorities: priorities?.value ?? [],
  };
  const draft = changes ? withChanges(saved, changes) : saved;

  const load = useEffectEvent(() => fetchAnswers(user));
  useEffect(() => {
    function showTheDevices() {
      setIsLoaded(true);
      setMessage((shown) => shown ?? 'loadError');
    }
    function showTheAccounts() {
      setIsLoaded(true);
      setMessage((shown) => (shown === 'loadError' ? undefined : shown));
    }
    const timer = setTimeout(showTheDevices, LONGEST_LOAD_MS);
    load()
      .then(showTheAccounts, showTheDevices)
      .finally(() => clearTimeout(timer));
    return () => clearTimeout(timer);
  }, []);

  function show(next: Section | undefined, nextMessage?: PreferencesMessage) {
    setSection(next);
    setChanges(undefined);
    setMessage(nextMessage);
  }

  function change(next: Partial<PreferencesDraft>) {
    if (!section) return;
    setChanges({ section, before: saved, after: { ...draft, ...next } });
    setMessage(undefined);
  }

  /** The device has the answer at once, so nothing waits for the account. */
  function save() {
    if (!section) return;
    const userId = user ? user.id : null;
    try {
      if (changes) writeAnswer(userId, section, draft);
    } catch (failure) {
      logger.error('Could not save shopping preferences', failure);
      setMessage('saveError');
      return;
    }
    show(undefined, userId ? 'savedLocally' : 'savedForGuest');
    if (userId) syncShoppingPreferences(userId);
  }

  const open = (next: Section) => show(next);
  const close = () => section && show(undefined);
  return {
    isLoaded,
    saved,
    draft,
    section,
    message: message === 'savedLocally' && isInAccount ? 'saved' : message,
    open,
    close,
    change,
    save,
  };
}
