import { useEffect, useRef, useState } from 'react';

import { failureMessage } from '@/lib/auth/failures';
import { readLiveSession } from '@/lib/auth/liveSession';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import {
  DEFAULT_NOTIFICATION_PREFERENCES,
  normalizeNotificationPreferences,
  NOTIFICATION_PREFERENCE_COLUMNS,
  notificationMarketplaceId,
  type NotificationPreferences,
} from '@korvanta/notification-preferences';

import { useAuth } from './useAuth';

const TABLE = 'user_notification_preferences';
const UI = { context: LOG_CONTEXTS.UI };

export type NotificationPreferenceSaveResult =
  { success: true; error?: undefined } | { success?: undefined; error: string };

/** The end of a load, and whose it is. */
interface Answer {
  userId: string;
  preferences?: NotificationPreferences;
  error?: string;
}

async function load(userId: string): Promise<Answer> {
  try {
    // To anybody else the table says that there is no row, and a change would write the defaults over the real one.
    if (!(await readLiveSession())) throw new Error('Not signed in');
    const { data, error } = await supabase
      .from(TABLE)
      .select(NOTIFICATION_PREFERENCE_COLUMNS)
      .eq('user_id', userId)
      .maybeSingle();
    if (error) throw error;
    return { userId, preferences: normalizeNotificationPreferences(data) };
  } catch (failure) {
    logger.error(UI, 'Error fetching notification preferences:', failure);
    return { userId, error: failureMessage(failure) ?? 'Failed to load preferences' };
  }
}

async function save(
  userId: string,
  next: NotificationPreferences,
): Promise<NotificationPreferenceSaveResult> {
  try {
    const row = { ...next, user_id: userId, marketplace_id: notificationMarketplaceId(next.marketplace_id) };
    const { error } = await supabase.from(TABLE).upsert(row, { onConflict: 'user_id' });
    if (error) throw error;
    return { success: true };
  } catch (failure) {
    logger.error(UI, 'Error updating notification preferences:', failure);
    return { error: failureMessage(failure) ?? 'Failed to update preferences' };
  }
}

/** The shopper's notification preferences, in a copy of the caller's own. A change shows at once and goes back if refused. */
export function useNotificationPreferences() {
  const userId = useAuth().user?.id;
  const [answer, setAnswer] = useState<Answer>();
  const [isReloading, setIsReloading] = useState(false);
  const [updating, setUpdating] = useState(false);
  /** An answer that was asked for before a save would undo it. */
  const saves = useRef(0);
  const signedIn = useRef(userId);
  const own = answer?.userId === userId ? answer : undefined;
  const preferences = own?.preferences ?? DEFAULT_NOTIFICATION_PREFERENCES;
  const loading = userId !== undefined && (!own || isReloading);

  useEffect(() => {
    signedIn.current = userId;
    if (!userId) return;
    let isCurrent = true;
    const savesBefore = saves.current;
    void load(userId).then((loaded) => isCurrent && saves.current === savesBefore && setAnswer(loaded));
    return () => {
      isCurrent = false;
    };
  }, [userId]);

  /** What belongs to an account that has left is dropped. */
  function amend(change: Answer) {
    if (change.userId !== signedIn.current) return;
    setAnswer((held) => (held?.userId === change.userId ? { ...held, error: undefined, ...change } : change));
  }

  async function refetch(): Promise<void> {
    if (!userId) return;
    setIsReloading(true);
    const savesBefore = saves.current;
    const loaded = await load(userId);
    if (saves.current === savesBefore) amend(loaded);
    setIsReloading(false);
  }

  async function change(
    patchOf: (held: NotificationPreferences) => Partial<NotificationPreferences>,
  ): Promise<NotificationPreferenceSaveResult> {
    if (!userId) return { error: 'Not signed in' };
    setUpdating(true);
    // A save writes the whole record: the defaults would take the place of all that the shopper has chosen.
    const before = own?.preferences ?? (await load(userId)).preferences;
    let result: NotificationPreferenceSaveResult = { error: 'Failed to load preferences' };
    if (before) {
      const next = { ...before, ...patchOf(before) };
      saves.current += 1;
      amend({ userId, preferences: next });
      result = await save(userId, next);
      if (result.error) amend({ userId, preferences: before });
    }
    setUpdating(false);
    return result;
  }

  const updatePreferences = (patch: Partial<NotificationPreferences>) => change(() => patch);

  const setCategory = (slug: string, enabled: boolean) =>
    change((held) => ({ deal_news_categories: { ...held.deal_news_categories, [slug]: enabled } }));

  const error = loading ? null : (own?.error ?? null);
  return { preferences, loading, updating, error, refetch, updatePreferences, setCategory };
}
