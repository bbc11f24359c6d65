import { useEffect, useState } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { calendarDateKey } from '@korvanta/calendar/dates';

const LOOK_EVERY_MS = 60_000;

const currentDay = () => calendarDateKey(new Date());

/** Today's key, which moves on past midnight. */
export function useToday(): string {
  const [today, setToday] = useState(currentDay);
  useAppActivity(({ type }) => type === 'foreground' && setToday(currentDay()));
  useEffect(() => {
    const timer = setInterval(() => setToday(currentDay()), LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  return today;
}
