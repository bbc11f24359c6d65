import { routableParams } from '@/lib/navigation/routableHref';
import {
  getTypedInternalRoute,
  HOME_ROUTE,
  type TypedInternalRoute,
} from '@/lib/navigation/typedInternalRoutes';
import { marketForMarketplaceId } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

/** The deal page then finds its deal by the hash. */
export const PLACEHOLDER_ASIN = '_';
const DEAL_PATH = '/deal/[asin]';

const FIELDS = [
  'type',
  'url',
  'slug',
  'id',
  'postTitle',
  'screen',
  'asin',
  'dealHash',
  'marketplace',
  'marketplace_id',
  'sentNotificationId',
] as const;

/** What a notification carries. A field that is there is never empty. */
export type NotificationPayload = Partial<Record<(typeof FIELDS)[number], string>>;

export interface DealNotificationParams {
  asin: string;
  dealHash?: string;
  marketplace?: string;
}

export type NotificationTarget =
  { kind: 'deal'; params: DealNotificationParams } | { kind: 'route'; route: TypedInternalRoute };

export const isUuid = (value: unknown): value is string =>
  typeof value === 'string' && /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(value);

export function parseNotificationPayload(data: unknown): NotificationPayload {
  const payload: NotificationPayload = {};
  if (!isRecord(data)) return payload;
  for (const field of FIELDS) {
    const value = data[field];
    if (typeof value === 'string' && value && (field !== 'sentNotificationId' || isUuid(value)))
      payload[field] = value;
  }
  return payload;
}

/** Only paths of the app and links of its own scheme are followed, and only to the routes that links may open. */
export function getSafeInternalNotificationRoute(url: string | undefined): TypedInternalRoute | undefined {
  const [, address, query] = /^(?:korvanta:\/*|\/(?!\/))([^?#]*)(\?[^#]*)?/i.exec(url ?? '') ?? [];
  if (address === undefined) return undefined;
  const path = `/${address}`;
  return (
    getTypedInternalRoute(path, Object.fromEntries(routableParams(path, new URLSearchParams(query)))) ??
    undefined
  );
}

export function getDealNotificationParams(payload: NotificationPayload): DealNotificationParams | undefined {
  const { asin, dealHash, marketplace, marketplace_id: id } = payload;
  if (!asin && !dealHash) return undefined;
  return {
    asin: asin ?? PLACEHOLDER_ASIN,
    dealHash,
    marketplace: marketplace ?? marketForMarketplaceId(id) ?? id,
  };
}

/** For a payload without a usable address. Older pushes name a screen instead. */
function namesDeal({ screen, dealHash }: NotificationPayload): boolean {
  return screen ? screen === DEAL_PATH || screen === '/deal' : !dealHash?.startsWith('generic_');
}

export function resolveNotificationTarget(payload: NotificationPayload): NotificationTarget | undefined {
  const route = getSafeInternalNotificationRoute(payload.url);
  let params: DealNotificationParams | undefined;
  if (route?.pathname === DEAL_PATH) {
    const named = parseNotificationPayload(route.params);
    params = getDealNotificationParams({
      asin: named.asin === PLACEHOLDER_ASIN ? payload.asin : (named.asin ?? payload.asin),
      dealHash: payload.dealHash ?? named.dealHash,
      marketplace: named.marketplace ?? payload.marketplace,
      marketplace_id: payload.marketplace_id,
    });
  } else if (!route && namesDeal(payload)) {
    params = getDealNotificationParams(payload);
  }
  return params ? { kind: 'deal', params } : route && { kind: 'route', route };
}

export const buildNotificationDealDetailRoute = (
  { asin, ...deal }: DealNotificationParams,
  routingId?: number,
) => ({
  pathname: DEAL_PATH,
  params: withoutUnset({
    ...deal,
    asin: asin.trim() || PLACEHOLDER_ASIN,
    backPath: HOME_ROUTE.pathname,
    fromNotification: 'true',
    from: 'notification_deal_page',
    notificationRoutingId: routingId?.toString(),
  }),
});
