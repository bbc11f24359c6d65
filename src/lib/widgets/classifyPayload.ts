import { getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

import {
  isCount,
  type TopPicksWidgetPayload,
  WIDGET_TOP_PICK_MERCHANT_MAX_CODE_POINTS,
  WIDGET_TOP_PICK_TITLE_MAX_CODE_POINTS,
  WIDGET_TOP_PICKS_MAX_DEALS,
  WIDGET_TOP_PICKS_SCHEMA_VERSION,
  WIDGET_TOP_PICKS_TTL_MS,
  type WidgetDealV1,
} from './payload';

type Rule = (value: unknown) => boolean;

const text =
  (longest = Infinity): Rule =>
  (value) =>
    typeof value === 'string' && value.trim() !== '' && [...value].length <= longest;
const upTo =
  (most = Number.MAX_VALUE): Rule =>
  (value) =>
    typeof value === 'number' && value >= 0 && value <= most;
const orNull =
  (rule: Rule): Rule =>
  (value) =>
    value === null || rule(value);
const optional =
  (rule: Rule): Rule =>
  (value) =>
    value === undefined || rule(value);
const isCurrency: Rule = (value) =>
  MARKETS.some((market) => getMarketplaceCapabilities(market).currency === value);

const DEAL_RULES: Record<keyof WidgetDealV1, Rule> = {
  key: text(),
  dealHash: orNull(text()),
  asin: text(),
  title: text(WIDGET_TOP_PICK_TITLE_MAX_CODE_POINTS),
  currency: optional(isCurrency),
  marketplace_id: optional(text()),
  currentPrice: orNull(upTo()),
  listPrice: orNull(upTo()),
  discountPercentage: orNull(upTo(100)),
  merchantName: optional(orNull(text(WIDGET_TOP_PICK_MERCHANT_MAX_CODE_POINTS))),
  rating: optional(orNull(upTo(5))),
  ratingsCount: optional(orNull(isCount)),
  isLightning: optional(orNull((value) => typeof value === 'boolean')),
  qualityBadge: optional(orNull((value) => value === 'amazons_choice' || value === 'bestseller')),
  rank: isCount,
  remoteImageUrl: orNull(text()),
  nativeImageKey: orNull(text()),
  dealUrl: text(),
};

const isWidgetDealV1: Rule = (deal) =>
  isRecord(deal) && Object.entries(DEAL_RULES).every(([field, holds]) => holds(deal[field]));

export type TopPicksPayloadClassification =
  | { status: 'fresh' | 'outdated'; payload: TopPicksWidgetPayload }
  | { status: 'unsupported-schema' | 'invalid'; payload: null };

/** For readers that keep the record in a store: whether what they read back can be shown. */
export function classifyTopPicksPayload(stored: unknown, now: number): TopPicksPayloadClassification {
  if (!isRecord(stored) || !Number.isInteger(stored.schemaVersion))
    return { status: 'invalid', payload: null };
  if (stored.schemaVersion !== WIDGET_TOP_PICKS_SCHEMA_VERSION)
    return { status: 'unsupported-schema', payload: null };
  const { generatedAt, expiresAt, currencyCode, deals } = stored;
  const isSound =
    (generatedAt === 0 || isCount(generatedAt)) &&
    isCount(expiresAt) &&
    expiresAt === generatedAt + WIDGET_TOP_PICKS_TTL_MS &&
    isCurrency(currencyCode) &&
    Array.isArray(deals) &&
    deals.length <= WIDGET_TOP_PICKS_MAX_DEALS &&
    deals.every(isWidgetDealV1);
  if (!isSound) return { status: 'invalid', payload: null };
  return {
    status: now >= expiresAt ? 'outdated' : 'fresh',
    payload: stored as unknown as TopPicksWidgetPayload,
  };
}
