import { useQuery } from '@tanstack/react-query';

import { useHasLasted } from '@/hooks/useHasLasted';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { supabase } from '@/lib/supabase';

const QUERY_ROOT = 'giveaway-entries';
/** How long the ticket waits for the number; a later answer is still shown. */
const PATIENCE_MS = 15_000;

async function fetchEntries(startDate: string | null): Promise<number> {
  const { data, error } = await supabase.rpc('get_user_giveaway_entries_new', { start_date: startDate });
  if (!error) return data ?? 0;
  logger.error({ context: LOG_CONTEXTS.UI }, 'Error fetching user entries:', error);
  throw error;
}

export const refreshGiveawayEntries = (): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: [QUERY_ROOT] });

/** The shopper's entries since the giveaway's start, asked for anew at each opening; null while unknown. */
export function useGiveawayEntries(userId: string, startDate: string | null) {
  const { data, isPending } = useQuery({
    queryKey: [QUERY_ROOT, userId, startDate],
    queryFn: () => fetchEntries(startDate),
    gcTime: 0,
    retry: false,
    networkMode: 'always',
  });
  const isOverdue = useHasLasted(isPending, PATIENCE_MS);
  return { entries: data ?? null, isLoading: isPending && !isOverdue };
}
