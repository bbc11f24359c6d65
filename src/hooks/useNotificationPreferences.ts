import { useEffect, useState } from 'react';

import { failureMessage } from '@/lib/auth/failures';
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
  const own = answer?.userId === userId ? answer : undefined;
  const preferences = own?.preferences ?? DEFAULT_NOTIFICATION_PREFERENCES;
  const loading = userId !== undefined && (!own || isReloading);

  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    void load(userId).then((loaded) => isCurrent && setAnswer(loaded));
    return () => {
      isCurrent = false;
    };
  }, [userId]);

  const amend = (change: Answer) =>
    setAnswer((held) => (held?.userId === change.userId ? { ...held, error: undefined, ...change } : held));

  async function refetch(): Promise<void> {
    if (!userId) return;
    setIsReloading(true);
    amend(await load(userId));
    setIsReloading(false);
  }

  async function updatePreferences(
    patch: Partial<NotificationPreferences>,
  ): Promise<NotificationPreferenceSaveResult> {
    if (!userId) return { error: 'Not signed in' };
    // A save writes the whole record: the defaults would take the place of all that the shopper has chosen.
    if (!own?.preferences) return { error: 'Failed to load preferences' };
    const next = { ...preferences, ...patch };
    setUpdating(true);
    amend({ userId, preferences: next });
    const result = await save(userId, next);
    if (result.error) amend({ userId, preferences });
    setUpdating(false);
    return result;
  }

  const setCategory = (slug: string, enabled: boolean) =>
    updatePreferences({ deal_news_categories: { ...preferences.deal_news_categories, [slug]: enabled } });

  const error = loading ? null : (own?.error ?? null);
  return { preferences, loading, updating, error, refetch, updatePreferences, setCategory };
}
