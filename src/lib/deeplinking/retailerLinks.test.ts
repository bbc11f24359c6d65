import { withoutIntent } from '@/lib/platform/intentLink';
import { BEST_BUY_TRACKING_BASE, WALMART_TRACKING_BASE } from '@korvanta/constants/retailerTrackingHosts';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { buildBestBuyImpactLink, buildWalmartImpactLink } from './impactLinks';
import { buildRetailerAppUrl, buildWalmartAppUrl } from './retailerAppLinks';

test('a Walmart link carries its sub ids in order, and exists in the United States alone', () => {
  const options = { platformOS: ' Android ', collectionSlug: 'HARLID_REPORTS', posthogUserId: 'a|b' };
  expect(buildWalmartImpactLink('123', options)).toBe(
    `${WALMART_TRACKING_BASE}?u=https%3A%2F%2Fwww.walmart.com%2Fip%2F123&subId1=123&subId2=android-harlid&subId3=ab&sourceid=imp_korvanta&veh=aff`,
  );
  const marketplaceId = getMarketplaceCapabilities('CA').marketplace_id;
  expect(() => buildWalmartImpactLink('', { marketplaceId })).toThrow('affiliate_unavailable');
});

test('a Best Buy link takes a missing item from its destination, and leaves empty sub ids out', () => {
  const page = 'https://www.bestbuy.com/site/-/6501234.p?skuId=6501234';
  expect(buildBestBuyImpactLink('', page, { posthogUserId: '|' })).toBe(
    `${BEST_BUY_TRACKING_BASE}?u=${encodeURIComponent(page)}&subId1=6501234`,
  );
});

test.each(['http://www.bestbuy.com/x', 'https://me@www.bestbuy.com/x', 'https://notbestbuy.com/x'])(
  'no Best Buy link leads to %s',
  (page) => expect(() => buildBestBuyImpactLink('1', page)).toThrow('Best Buy HTTPS URL'),
);

const PAGE = 'https://www.target.com/p/A-1?x=1';

test.each([
  [
    buildRetailerAppUrl('target', `${PAGE}#top`, 'android'),
    `intent://www.target.com/p/A-1?x=1#Intent;package=com.target.ui;scheme=https;S.browser_fallback_url=${encodeURIComponent(`${PAGE}#top`)};end`,
  ],
  [buildRetailerAppUrl('target', PAGE, 'ios'), PAGE],
  [buildRetailerAppUrl('target', 'no address', 'android'), 'no address'],
  [buildWalmartAppUrl('7', 'ios'), 'walmart://ip/7'],
  [withoutIntent(buildWalmartAppUrl('7', 'android')), 'https://www.walmart.com/ip/7'],
  [withoutIntent('intent://x#Intent;scheme=file;end'), 'intent://x#Intent;scheme=file;end'],
])('app link %#', (link, expected) => expect(link).toBe(expected));
