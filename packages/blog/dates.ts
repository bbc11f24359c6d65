import type { BlogPost } from '@korvanta/api';
import { formatCalendarDay } from '@korvanta/calendar/dates';

/* An article's dates are the same day everywhere: they are read, compared and written in UTC. */

type DateText = string | null | undefined;
export type MonthStyle = 'long' | 'short';
export type DatedPost = Pick<BlogPost, 'publish_date' | 'deal_live_date' | 'deal_end_date'>;

export type BlogDateDisplay =
  | { variant: 'expired' | 'live-until' | 'live-starting' | 'posted'; date: string }
  | { variant: 'live-range'; start: string; end: string };

const MONTHS = 'January February March April May June July August September October November December'.split(
  ' ',
);

export function parseBlogDate(text: DateText): { year: number; month: number; day: number } | null {
  const parts = text?.match(/^(\d{1,4})-(\d{1,2})-(\d{1,2})(?:T|$)/);
  return parts ? { year: Number(parts[1]), month: Number(parts[2]), day: Number(parts[3]) } : null;
}

/** The first moment of the day; not a number where the text names none. */
function startOf(text: DateText): number {
  const date = parseBlogDate(text);
  return date ? Date.UTC(date.year, date.month - 1, date.day) : NaN;
}

const monthName = (date: Date, style: MonthStyle) =>
  MONTHS[date.getUTCMonth()]?.slice(0, style === 'short' ? 3 : undefined);

/** In US English, as the articles are, unless a sentence in another language asks for it. What is no date comes back as it is. */
export function formatDate<Text extends DateText>(
  text: Text,
  month: MonthStyle = 'long',
  locale = 'en',
): Text | string {
  if (!parseBlogDate(text)) return text;
  const date = new Date(startOf(text));
  return locale.startsWith('en')
    ? `${monthName(date, month)} ${date.getUTCDate()}, ${date.getUTCFullYear()}`
    : formatCalendarDay(date.toISOString(), `${month}DateOfYear`, locale);
}

export function formatBlogDateRange(
  start: string,
  end: string,
  month: MonthStyle = 'short',
  locale = 'en',
): string {
  const [first, last] = [parseBlogDate(start), parseBlogDate(end)];
  if (!first || !last) return `${start} → ${end}`;
  const [from, to] = [formatDate(start, month, locale), formatDate(end, month, locale)];
  if (first.year !== last.year || first.month !== last.month) return `${from} → ${to}`;
  // Other languages put the day first: "5. - 9. Jan. 2025".
  return locale.startsWith('en')
    ? from.replace(',', ` - ${last.day},`)
    : `${from.slice(0, from.indexOf(' '))} - ${to}`;
}

const LAST_SECOND_MS = 86_399_000;

export const isBlogDealExpired = (end: DateText, now = Date.now()): boolean =>
  startOf(end) + LAST_SECOND_MS < now;

export const isBlogDealUpcoming = (live: DateText, now = Date.now()): boolean => startOf(live) > now;

export function getBlogDateDisplay(post: DatedPost, now = Date.now()): BlogDateDisplay | null {
  const { publish_date: published, deal_live_date: live, deal_end_date: end } = post;
  if (end && isBlogDealExpired(end, now)) return { variant: 'expired', date: end };
  if (live && isBlogDealUpcoming(live, now))
    return end ? { variant: 'live-range', start: live, end } : { variant: 'live-starting', date: live };
  if (end) return { variant: 'live-until', date: end };
  return published ? { variant: 'posted', date: published } : null;
}
