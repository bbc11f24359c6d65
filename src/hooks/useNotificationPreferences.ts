import { queryOptions, useMutation, useMutationState, useQuery, useQueryClient } from '@tanstack/react-query';

import { failureMessage } from '@/lib/auth/failures';
import { readLiveSession } from '@/lib/auth/liveSession';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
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

/** Applied to the record as it is when the change is saved: another phone may have changed it meanwhile. */
type Change = (held: NotificationPreferences) => Partial<NotificationPreferences>;

async function readPreferences(userId: string | undefined): Promise<NotificationPreferences> {
  // To anybody else the table says that there is no row, and a change would write the defaults over the real one.
  if (!(await readLiveSession())) throw new Error('Not signed in');
  const { data, error } = await supabase
    .from(TABLE)
    .select(NOTIFICATION_PREFERENCE_COLUMNS)
    .eq('user_id', userId);
  if (error) throw error;
  // The client takes an empty answer for a success. Where there is no row, the table sends an empty list.
  if (!Array.isArray(data)) throw new Error('The preferences could not be read');
  const [row] = data;
  const marketplace_id = row?.marketplace_id ?? getNativeMarketplaceId();
  return normalizeNotificationPreferences({ ...row, marketplace_id });
}

async function saveChange(userId: string, change: Change): Promise<NotificationPreferences> {
  const held = await readPreferences(userId);
  const next = { ...held, ...change(held) };
  const row = { ...next, user_id: userId, marketplace_id: notificationMarketplaceId(next.marketplace_id) };
  const { error } = await supabase.from(TABLE).upsert(row, { onConflict: 'user_id' });
  if (error) throw error;
  return next;
}

/** Waits for `deed`; a failure is logged and passed on. */
async function logged<Result>(message: string, deed: Promise<Result>): Promise<Result> {
  try {
    return await deed;
  } catch (failure) {
    logger.error(UI, message, failure);
    throw failure;
  }
}

const recordOf = (userId: string | undefined) =>
  queryOptions({
    queryKey: ['notification-preferences', userId],
    queryFn: () => logged('Error fetching notification preferences:', readPreferences(userId)),
    enabled: userId !== undefined,
    networkMode: 'always',
    refetchOnReconnect: true,
  });

/** The shopper's notification preferences, one record for all screens. A change shows at once and goes back if refused. */
export function useNotificationPreferences() {
  const userId = useAuth().user?.id;
  const queryClient = useQueryClient();
  const record = recordOf(userId);
  const { data, isFetching, error: failure, refetch } = useQuery(record);

  const mutationKey = record.queryKey;
  const { mutateAsync } = useMutation({
    mutationKey,
    networkMode: 'always',
    scope: { id: mutationKey.join() },
    async mutationFn({ id, change }: { id: string; change: Change }) {
      const saved = await logged('Error updating notification preferences:', saveChange(id, change));
      const { queryKey } = recordOf(id);
      // An answer that was asked for before this would undo it.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData(queryKey, saved);
    },
  });
  const pending = useMutationState({
    filters: { mutationKey, exact: true, status: 'pending' },
    select: ({ state }) => (state.variables as { change: Change }).change,
  });

  async function save(change: Change): Promise<NotificationPreferenceSaveResult> {
    if (!userId) return { error: 'Not signed in' };
    try {
      await mutateAsync({ id: userId, change });
      return { success: true };
    } catch (refusal) {
      return { error: failureMessage(refusal) ?? 'Failed to update preferences' };
    }
  }

  // A record that is held stays on screen, however asking for it again ends.
  const loading = isFetching && !data;
  return {
    preferences: pending.reduce(
      (held, change) => ({ ...held, ...change(held) }),
      data ?? DEFAULT_NOTIFICATION_PREFERENCES,
    ),
    loading,
    updating: pending.length > 0,
    error: failure && !isFetching && !data ? (failureMessage(failure) ?? 'Failed to load preferences') : null,
    refetch,
    updatePreferences: (patch: Partial<NotificationPreferences>) => save(() => patch),
    setCategory: (slug: string, enabled: boolean) =>
      save((held) => ({ deal_news_categories: { ...held.deal_news_categories, [slug]: enabled } })),
  };
}
