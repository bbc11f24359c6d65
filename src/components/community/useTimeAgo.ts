import { useLocale, useTranslations } from 'use-intl';

import { timeSince } from '@/lib/community/timeSince';

/** "5 minutes ago" in the shopper's language; empty for a time that cannot be read. */
export function useTimeAgo(isoTime: string): string {
  const t = useTranslations('components.pages.community.post');
  const time = timeSince(isoTime, useLocale());
  return time ? t('timeAgo', { time }) : '';
}
