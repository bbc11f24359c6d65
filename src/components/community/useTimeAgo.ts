import { useSyncExternalStore } from 'react';
import { useLocale, useTranslations } from 'use-intl';

import { timeSince } from '@/lib/community/timeSince';

const TICK_MS = 60_000;
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/** One timer for all ages, so that they advance together. */
function everyMinute(listener: () => void) {
  if (listeners.size === 0) timer = setInterval(() => listeners.forEach((each) => each()), TICK_MS);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) clearInterval(timer);
  };
}

/** "5 minutes ago" in the shopper's language, kept up to date; empty for a time that cannot be read. */
export function useTimeAgo(isoTime: string): string {
  const t = useTranslations('components.pages.community.post');
  const language = useLocale();
  const time = useSyncExternalStore(everyMinute, () => timeSince(isoTime, language));
  return time ? t('timeAgo', { time }) : '';
}
