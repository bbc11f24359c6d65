import { platformName } from '@/lib/platform/device';
import { openUrl } from '@/lib/platform/openUrl';
import type { DealDeeplink } from '@korvanta/api';
import { DEFAULT_MARKET } from '@korvanta/marketplace';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';
import { isAmazonCustomDeal, isWalmartDeal } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCustomDealRetailer } from '@korvanta/utils/deals/retailerIdentity';
import { getWalmartItemIdForDeal } from '@korvanta/utils/deals/retailerProductIds';

import { trackAmazonLinkClickWithVisitData } from './dealVisit';
import { getDeeplinkIdentity } from './deeplinkIdentity';
import type { DealDeeplinkOptions } from './deeplinkOptions';
import { generateDeeplink } from './generateDeeplink';
import { isWebPage } from './isWebPage';
import {
  type HandOffDestination,
  openBestBuyDealLink,
  openInBrowser,
  openUrlWithFallback,
  openWalmartDealLink,
} from './openers';
import { buildRetailerAppUrl, isUniversalLinkRetailer } from './retailerAppLinks';

/** Following a Best Buy link can take ten seconds; presses meanwhile join it. */
let bestBuyOpening: Promise<HandOffDestination> | undefined;

/** Opens the deal at its retailer and tells where. Rejects only when nothing has opened. */
export function openDealDeepLink(
  deal: ProductDeal,
  options: DealDeeplinkOptions = {},
): Promise<HandOffDestination> {
  if (getDeeplinkIdentity(deal).platform !== 'bestbuy') return performDealDeepLinkOpen(deal, options);
  return (bestBuyOpening ??= performDealDeepLinkOpen(deal, options).finally(() => {
    bestBuyOpening = undefined;
  }));
}

export const openAmazonDealDeepLink = openDealDeepLink;

async function performDealDeepLinkOpen(
  deal: ProductDeal,
  options: DealDeeplinkOptions,
): Promise<HandOffDestination> {
  const link = await generateDeeplink(deal, options);
  if (!isWebPage(link.https_url)) throw new Error('The deal has no link that can be opened');
  if (getAffiliateMarket(deal) !== DEFAULT_MARKET) return openUrlWithFallback(link.app_url, link.https_url);

  const { open, postsVisit } = chooseWay(deal, link);
  const destination = await open().catch(() => null);
  // On iOS the browser answers only when it is closed, and the visit must not wait for that.
  const arrival = destination ?? openInBrowser(link.https_url);
  if (postsVisit) void trackAmazonLinkClickWithVisitData(deal, link.tracking_id);
  return arrival;
}

function chooseWay(
  deal: ProductDeal,
  { https_url: webUrl, app_url: appUrl }: DealDeeplink,
): { open: () => Promise<HandOffDestination>; postsVisit: boolean } {
  const { platform, asin } = getDeeplinkIdentity(deal);
  if (isWalmartDeal(deal)) {
    // The own id of a deal that was entered by hand means nothing to Walmart's app.
    const itemId = (deal.is_custom && getWalmartItemIdForDeal(deal)) || asin;
    return { open: () => openWalmartDealLink(itemId, webUrl, platformName), postsVisit: false };
  }
  if (platform === 'bestbuy')
    return { open: () => openBestBuyDealLink(webUrl, platformName), postsVisit: false };

  const customUrl = deal.is_custom ? deal.product_url : undefined;
  const isElsewhere = Boolean(customUrl) && !isAmazonCustomDeal(deal);
  if (['target', 'ebay', 'wayfair'].includes(platform)) {
    return {
      open: () => openUrl(webUrl).then(() => 'app'),
      postsVisit: platform !== 'ebay' && !isElsewhere,
    };
  }
  const retailer = resolveCustomDealRetailer(deal);
  if (customUrl && isUniversalLinkRetailer(retailer)) {
    const appLink = buildRetailerAppUrl(retailer, customUrl, platformName);
    return { open: () => openUrlWithFallback(appLink, customUrl), postsVisit: false };
  }
  if (isElsewhere) return { open: () => openInBrowser(webUrl), postsVisit: false };
  return { open: () => openUrl(appUrl).then(() => 'app'), postsVisit: true };
}
