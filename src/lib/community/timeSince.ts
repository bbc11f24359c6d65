import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';

import { dateFnsLocale } from '@/lib/locale/dateFnsLocale';

/** "5 minutes", to stand in the text "{time} ago"; null for a time that cannot be read. */
export function timeSince(isoTime: string, language: string, now = Date.now()): string | null {
  const time = Date.parse(isoTime);
  if (Number.isNaN(time)) return null;
  const locale = dateFnsLocale(language);
  // German bends the unit after "vor" ("vor 3 Tagen"), which the library does only together with that word.
  const distance = formatDistanceStrict(Math.min(time, now - 1000), now, {
    locale,
    addSuffix: locale.code === 'de',
  });
  return distance.replace(/^vor /, '');
}
