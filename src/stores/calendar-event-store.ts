/*
 * Reads the active shopping events from Supabase, earliest start first, into a store that screens
 * can subscribe to. `loadCalendarEvents` decides whether a read is due and hands `load` to the
 * guard; `load` writes the progress, the rows or the error. A failed read leaves the earlier
 * events in place.
 */
import { create } from 'zustand';

import { createLoadGuard } from '@/lib/createLoadGuard';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import type { CalendarEvent } from '@korvanta/calendar/items';
import { errorText } from '@korvanta/utils/errorText';
import { isRecord } from '@korvanta/utils/isRecord';

const COLUMNS =
  'id, is_active, title, description, event_type, start_date, end_date, image_url, destination_url, created_at, updated_at';
const REFRESH_FLOOR_MS = 60_000;
const DEBUG = { context: LOG_CONTEXTS.DEBUG };

interface CalendarEventState {
  events: CalendarEvent[];
  isLoading: boolean;
  error: string | null;
}

/** The shopping events, which are the same in every market. */
export const useCalendarEventStore = create<CalendarEventState>()(() => ({
  events: [],
  isLoading: false,
  error: null,
}));

const { getState, setState } = useCalendarEventStore;
const loads = createLoadGuard();
/**
 * Zero makes the first call count as stale.
 */
let lastReadAt = 0;

/** Reads at most once a minute, unless forced or after a failure. Never rejects. */
export async function loadCalendarEvents({ force = false } = {}): Promise<void> {
  // After a read at 100_000, a call at 150_000 is skipped and one at 160_000 reads again, since
  // the age must be below the floor. A held error lifts the limit, so a retry need not wait.
  const isFresh = getState().error === null && Date.now() - lastReadAt < REFRESH_FLOOR_MS;
  if (force || !isFresh) await loads.run(load);
}

async function load(): Promise<void> {
  setState({ isLoading: true, error: null });
  try {
    const { data, error } = await supabase
      .from('calendar_events')
      .select(COLUMNS)
      .eq('is_active', true)
      .order('start_date', { ascending: true });
    // Supabase hands back query errors as a value, so the `catch` below does not see them.
    if (error) {
      logger.error(DEBUG, '[CalendarEvents] Error fetching events:', error);
      setState({ error: error.message });
    } else if (data) {
      // Set only on success, so that a failure does not start a new minute.
      lastReadAt = Date.now();
      setState({ events: data.filter(isRecord) });
    }
  } catch (error) {
    logger.error(DEBUG, '[CalendarEvents] Unexpected error loading events:', error);
    setState({ error: errorText(error, 'Unknown error') });
  }
  // Reached after success and failure alike, because the `catch` does not throw again.
  setState({ isLoading: false });
}
