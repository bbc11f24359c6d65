import { useLocale, useTranslations } from 'use-intl';

import { useByTheClock } from '@/hooks/useByTheClock';
import { timeSince } from '@/lib/community/timeSince';

/** "5 minutes ago" in the shopper's language, kept up to date; empty for a time that cannot be read. */
export function useTimeAgo(isoTime: string): string {
  const t = useTranslations('components.pages.community.post');
  const language = useLocale();
  const time = useByTheClock(() => timeSince(isoTime, language));
  return time ? t('timeAgo', { time }) : '';
}
