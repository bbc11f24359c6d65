import type { NotificationContent } from '@/lib/platform/notificationTypes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface NotificationRoute {
  key: string;
  label: string;
  needsDeal: boolean;
  staticUrl?: string;
}

export const FIRE_NOTIFICATION_ROUTES: readonly [NotificationRoute, ...NotificationRoute[]] = [
  { key: 'top50', label: 'Top-50 tab (scroll to deal)', needsDeal: true },
  { key: 'deal_detail', label: 'Deal detail page', needsDeal: true },
  { key: 'home', label: 'Home', needsDeal: false, staticUrl: '/(tabs)/home' },
  { key: 'blog', label: 'Blog (index)', needsDeal: false, staticUrl: '/(tabs)/blog' },
  { key: 'collections', label: 'Collections', needsDeal: false, staticUrl: '/(tabs)/home/collections' },
  { key: 'name_brand', label: 'Name Brand Deals', needsDeal: false, staticUrl: '/(tabs)/name-brand-deals' },
  { key: 'profile', label: 'Profile', needsDeal: false, staticUrl: '/(tabs)/profile' },
  { key: 'giveaway', label: 'Giveaway', needsDeal: false, staticUrl: '/giveaway' },
  { key: 'custom', label: 'Custom URL…', needsDeal: false },
];

export const FIRE_DELAY_PRESETS = [1, 3, 5, 10] as const;

export interface DealRow {
  hash: string;
  asin: string;
  title: string;
  image?: string | null;
}

// prettier-ignore
const GONE = [
  ['B000HGQSZS', 'A3GRC7XH38FJ6S-47.98-47.98------0-0.00--1-20.00', 'Givenchy PI Eau De Toilette'],
  ['B000LQZNLE', 'ATVPDKIKX0DER-24.81-24.81------0-0.00--1-62.00', 'Converse Chuck Taylor'],
  ['B000R30LB8', 'ATVPDKIKX0DER-1.84-1.84------0-0.00--1-64.00', 'V8 Original Vegetable Juice'],
  ['B000R9AKZO', 'ATVPDKIKX0DER-6.62-4.68-A1H2ZVWE3JZ9H8-$1.94----0-0.00--1-17.00', 'Diet Dr Pepper Soda'],
  ['B0FAKE99999', 'DEADBEEF-0.00-0.00------0-0.00--1-0.00', 'Bogus / nonexistent deal'],
] as const;

/** Four deals that have ended, and one that never was. */
export const EXPIRED_DEALS: readonly DealRow[] = GONE.map(([asin, terms, title]) => ({
  hash: `${asin}-${terms}`,
  asin,
  title,
}));

export const toDealRows = (deals: readonly Partial<ProductDeal>[]): DealRow[] =>
  deals.flatMap(({ deal_hash, asin, title, image }) => {
    const hash = deal_hash || asin;
    return hash ? [{ hash, asin: asin ?? '', title: title ?? '', image }] : [];
  });

/** Whole seconds, at least one; two where the text says nothing. */
export const readDelay = (text: string): number => Math.max(parseInt(text, 10) || 2, 1);

type DealIds = Pick<DealRow, 'hash' | 'asin'>;

const dealAddress = (isDetail: boolean, { hash, asin }: DealIds, escape: (value: string) => string) =>
  isDetail
    ? `/deal/${asin || '_'}?fromNotification=true&dealHash=${escape(hash)}`
    : `/(tabs)/top?fromNotification=true&dealHash=${escape(hash)}&asin=${escape(asin)}`;

export type TestNotification = NotificationContent & { data: { url: string } };

function notification(title: string, url: string, deal?: DealIds): TestNotification {
  const data = { dealHash: deal?.hash || null, asin: deal?.asin ?? '', url, imageUrl: null };
  return { title, body: deal?.hash ? deal.asin || deal.hash : url, data };
}

interface LocalTest {
  route: NotificationRoute;
  customUrl: string;
  deal: DealRow | null;
}

/** Null while something is still to be chosen. */
export function buildLocalTest({ route, customUrl, deal }: LocalTest): TestNotification | null {
  if (route.staticUrl) return notification(route.label, route.staticUrl);
  if (!route.needsDeal)
    return customUrl.trim() ? notification('Custom Notification', customUrl.trim()) : null;
  if (!deal) return null;
  return notification(route.label, dealAddress(route.key === 'deal_detail', deal, encodeURIComponent), deal);
}

/** What the button reads. */
export function fireLabel(isPush: boolean, { route, deal }: LocalTest, rows: readonly DealRow[]): string {
  if (!isPush && !route.needsDeal) return route.staticUrl ? `Fire → ${route.label}` : 'Fire Custom URL';
  if (!deal) return 'Select a deal';
  const index = rows.findIndex(({ hash }) => hash === deal.hash);
  const position = `(#${index < 0 ? '?' : index})`;
  if (!isPush) return `Fire → ${route.label} ${position}`;
  return deal.image ? `Send real test push ${position}` : 'Deal needs an image';
}

/** What a test run's link asks for. Its scripts rely on the values going into the target as they came. */
export function readNotificationLink(query: Record<string, string | string[] | undefined>) {
  const text = (name: string) => (typeof query[name] === 'string' ? query[name] : '');
  const deal = { hash: text('dealHash'), asin: text('asin') };
  const url = text('url') || (deal.hash && dealAddress(text('route') === 'detail', deal, String));
  if (!url) return null;
  return {
    content: notification(text('title') || 'Test Notification', url, deal),
    seconds: readDelay(String(query.delay ?? '')),
  };
}

/** A token as the push service issues it: its kind, and its value in square brackets. */
const PUSH_TOKEN_FORM = /^([A-Za-z]+)\[(.+)\]$/;

export function splitPushToken(token: string): { kind: string; groups: string[] } {
  const [, kind = 'Token', value = token] = PUSH_TOKEN_FORM.exec(token) ?? [];
  return { kind, groups: value.match(/.{1,5}/g) ?? [] };
}
