import type { BlogPost, FoodCalendarDeal } from '@korvanta/api';
import { trimmedText } from '@korvanta/utils/texts';
import { parseAddress } from '@korvanta/utils/webAddress';

import { calendarDateKey, parseCalendarDate } from './dates';

export interface CalendarEvent {
  id: string;
  is_active: boolean;
  title: string;
  description: string | null;
  event_type: string;
  start_date: string;
  end_date: string;
  image_url: string | null;
  destination_url: string | null;
  created_at: string;
  updated_at: string;
}

type Entry = {
  id: string;
  title: string;
  summary?: string;
  retailer?: string;
  image?: string;
  category: 'food' | 'shopping';
  /** Without it the entry cannot be opened. */
  href?: string;
} & (
  | { kind: 'food'; record: FoodCalendarDeal }
  | { kind: 'post'; record: BlogPost }
  | { kind: 'event'; record: CalendarEvent }
);

export type CalendarItem = Entry & { start: string; end: string };

export const CALENDAR_COLORS = {
  food: { background: '#DCF6E8', ink: '#16634A' },
  shopping: { background: '#F1E5FF', ink: '#75419A' },
} as const;

const CHAINS = ['amazon', 'walmart', 'kroger', 'cvs', 'target', 'costco'];

const plainTag = (tag: string) => tag.trim().toLowerCase();

export const isFoodTaggedPost = (post: BlogPost): boolean => !!post.tags?.map(plainTag).includes('food');

/** A path of our own or a web address, and nothing else. */
export function calendarDestination(value: unknown): string | undefined {
  const text = trimmedText(value);
  if (!text || [...text].some((character) => character <= ' ' || character === '\\')) return undefined;
  if (text.startsWith('/')) return text.startsWith('//') ? undefined : text;
  return /^https?:$/.test(parseAddress(text)?.protocol ?? '') ? text : undefined;
}

function dated(from: unknown, until: unknown, entry: Entry): CalendarItem[] {
  const [first, last] = [parseCalendarDate(from), parseCalendarDate(until)];
  if (!first) return [];
  return [
    { ...entry, start: calendarDateKey(first), end: calendarDateKey(last && last > first ? last : first) },
  ];
}

function foodItem(record: FoodCalendarDeal) {
  const hash = encodeURIComponent(record.deal_hash);
  return dated(record.deal_date, record.end_date, {
    id: `food:${record.deal_hash}`,
    kind: 'food',
    record,
    title: record.title,
    retailer: record.restaurant,
    image: record.image_url ?? undefined,
    category: 'food',
    href: `/dp/${hash}?dealHash=${hash}&platform=custom`,
  });
}

const postItem = (record: BlogPost) =>
  dated(record.deal_live_date, record.deal_end_date, {
    id: `post:${record.id || record.slug}`,
    kind: 'post',
    record,
    title: record.title,
    summary: record.description ?? undefined,
    retailer: record.tags?.find((tag) => CHAINS.includes(plainTag(tag))),
    image: record.page_cover ?? undefined,
    category: 'food',
    href: record.video_url
      ? calendarDestination(record.video_url)
      : `/shopping-guides/${encodeURIComponent(record.slug)}`,
  });

const eventItem = (record: CalendarEvent) =>
  dated(record.start_date, record.end_date, {
    id: `event:${record.id}`,
    kind: 'event',
    record,
    title: record.title,
    summary: record.description ?? undefined,
    image: record.image_url ?? undefined,
    category: 'shopping',
    href: calendarDestination(record.destination_url),
  });

export const byStartThenId = (one: CalendarItem, other: CalendarItem): number =>
  one.start === other.start ? one.id.localeCompare(other.id) : one.start < other.start ? -1 : 1;

interface Sources {
  posts?: readonly BlogPost[];
  foodDeals?: readonly FoodCalendarDeal[];
  events?: readonly CalendarEvent[];
  /** Articles about food only stand in while the food deals are missing. */
  replaceFoodBlogs?: boolean;
}

export function normalizeCalendarItems({
  posts,
  foodDeals,
  events,
  replaceFoodBlogs,
}: Sources): CalendarItem[] {
  const items = [
    ...(foodDeals ?? []).flatMap(foodItem),
    ...(posts ?? []).filter((post) => !replaceFoodBlogs && isFoodTaggedPost(post)).flatMap(postItem),
    ...(events ?? []).filter((event) => event.is_active !== false).flatMap(eventItem),
  ];
  return [...new Map(items.map((item) => [item.id, item])).values()].sort(byStartThenId);
}
