import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { getInstallTime } from '@/lib/platform/getInstallTime';
import { api, type DealVisitData, type DealVisitRequest } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const API = { context: LOG_CONTEXTS.API };

async function orNull<Value>(read: () => Promise<Value>, failure: string): Promise<Value | null> {
  try {
    return await read();
  } catch (error) {
    logger.error(API, failure, error);
    return null;
  }
}

/** What cannot be read is null. */
async function getVisitDataAsync(): Promise<DealVisitData> {
  const [installTime, uniqueId] = await Promise.all([
    orNull(async () => (await getInstallTime())?.toISOString() ?? null, 'Error getting installation time'),
    orNull(getDeviceId, 'Error getting unique ID'),
  ]);
  return {
    installTime,
    nativeApplicationVersion: deviceInfo.appVersion,
    nativeBuildVersion: deviceInfo.buildNumber,
    iosApplicationReleaseType: '',
    uniqueId,
  };
}

async function postVisit(visit: DealVisitRequest): Promise<void> {
  if (!visit.deal.asin) return;
  try {
    await api.visits.add(visit);
  } catch (error) {
    logger.warn(API, `Error tracking ${visit.deal.platform} link click:`, error);
  }
}

/** Tells the web API that the shopper went to the deal. Never fails, and is not tried again. */
export async function trackAmazonLinkClickWithVisitData(deal: ProductDeal, tag: string): Promise<void> {
  await postVisit({
    tag,
    visitData: await getVisitDataAsync(),
    deal: { asin: deal.asin, merchantId: deal.merchant_id ?? undefined, platform: 'amazon' },
  });
}

/** Tells the web API that the shopper went to a Walmart item, whose link carries no tag. Never fails. */
export const trackWalmartLinkClick = (
  itemId: string,
  visitData: DealVisitData | null = null,
): Promise<void> => postVisit({ tag: '', visitData, deal: { asin: itemId, platform: 'walmart' } });
