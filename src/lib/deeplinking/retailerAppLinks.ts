import { WALMART_WEB_DOMAIN } from '@korvanta/constants/retailerTrackingHosts';
import { parseUrl } from '@korvanta/utils/deals/retailerIdentity';

export const RETAILER_APP_LINKS = {
  bestbuy: { androidPackage: 'com.bestbuy.android' },
  lowes: { androidPackage: 'com.lowes.android' },
  samsclub: { androidPackage: 'com.rfi.sams.android' },
  ebay: { androidPackage: 'com.ebay.mobile' },
  newegg: { androidPackage: 'com.newegg.app' },
  macys: { androidPackage: 'com.macys.android' },
  target: { androidPackage: 'com.target.ui' },
} as const;

type UniversalLinkRetailer = keyof typeof RETAILER_APP_LINKS;

export const WALMART_HOME = `https://www.${WALMART_WEB_DOMAIN}`;

export const walmartProductPage = (itemId: string): string => `${WALMART_HOME}/ip/${itemId}`;

export function isUniversalLinkRetailer(
  retailer: string | null | undefined,
): retailer is UniversalLinkRetailer {
  return !!retailer && Object.hasOwn(RETAILER_APP_LINKS, retailer);
}

function intentLink(androidPackage: string, address: string): string {
  const url = parseUrl(address);
  if (url?.protocol !== 'https:') return address;
  const extras = `package=${androidPackage};scheme=https;S.browser_fallback_url=${encodeURIComponent(address)}`;
  return `intent://${url.host}${url.pathname}${url.search}#Intent;${extras};end`;
}

/** The link into the retailer's Android app; elsewhere, and for anything but https, the address itself. */
export function buildRetailerAppUrl(
  retailer: UniversalLinkRetailer,
  httpsUrl: string,
  platform: string,
): string {
  return platform === 'android'
    ? intentLink(RETAILER_APP_LINKS[retailer].androidPackage, httpsUrl)
    : httpsUrl;
}

export function buildWalmartAppUrl(itemId: string, platform: string): string {
  if (!itemId) return WALMART_HOME;
  if (platform === 'ios') return `walmart://ip/${itemId}`;
  const page = walmartProductPage(itemId);
  return platform === 'android' ? intentLink('com.walmart.android', page) : page;
}
