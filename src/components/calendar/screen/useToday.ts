import { useByTheClock } from '@/hooks/useByTheClock';
import { calendarDateKey } from '@korvanta/calendar/dates';

/** Today's key, which moves on past midnight. */
export const useToday = (): string => useByTheClock(() => calendarDateKey(new Date()));
