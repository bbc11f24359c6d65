import { parseDealTime } from '@korvanta/utils/deals/dealTime';

type Translate = (key: string, values?: { count: number }) => string;

/** "1h ago", in the words of the "common" texts. A time in the future counts as now. */
export function getVerifiedRelativeTime(time: string, t: Translate): string {
  const minutes = Math.floor((Date.now() - parseDealTime(time)) / 60_000);
  const hours = Math.floor(minutes / 60);
  if (!(minutes >= 1)) return t('relativeTime.justNow');
  const [unit, count] =
    minutes < 60 ? ['minutes', minutes] : hours < 24 ? ['hours', hours] : ['days', Math.floor(hours / 24)];
  return count === 1 ? t(`relativeTime.${unit}AgoOne`) : t(`relativeTime.${unit}Ago`, { count });
}

/** "Verified 1h ago"; nothing for a time that is missing or cannot be read. */
export function getVerifiedLabel(
  time: string | null | undefined,
  t: (key: string, values?: Record<string, string | number>) => string,
): string | undefined {
  if (!time || Number.isNaN(parseDealTime(time))) return undefined;
  return t('verifiedRelative', { when: getVerifiedRelativeTime(time, t) });
}
