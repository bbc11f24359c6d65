import { Hono } from 'hono';

import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { marketOf, refuse, userIdOf } from '../caller';
import { defineFeature } from '../feature';

interface LinkRequest {
  deal?: { asin?: string };
  campaign_tracking_id?: string;
  platform_os?: 'ios' | 'android' | 'web';
}

/** Where other retailers' links end, each with the click id that their programmes want. */
const DESTINATIONS: Record<string, (id: string) => string> = {
  walmart: (id) => `https://www.walmart.com/ip/${id}?clickid=`,
  bestbuy: (id) => `https://www.bestbuy.com/site/-/${id}.p?skuId=${id}&irclickid=`,
  target: (id) => `https://www.target.com/p/-/A-${id}?clkid=`,
  ebay: (id) => `https://www.ebay.com/itm/${id}?mkevt=`,
  wayfair: (id) => `https://www.wayfair.com/keyword.php?keyword=${id}&refid=`,
};

/** Affiliate links, visits and commission-link reports. */
export default defineFeature((backend) => {
  const redirectWith = (address: string) => `${address}${backend.nextId()}`;

  return {
    rest: new Hono()
      .post('/deeplink/generate', async (c) => {
        userIdOf(c, backend);
        const {
          deal,
          campaign_tracking_id: campaign,
          platform_os: os = 'web',
        } = await c.req.json<LinkRequest>();
        if (!deal?.asin) return refuse(400, 'the deal has no asin');
        const market = getMarketplaceCapabilities(marketOf(c));
        const tag = campaign ?? market.affiliate[os] ?? '';
        const query = market.is_default ? '?th=1&psc=1' : '';
        const mark = tag ? `${query ? '&' : '?'}tag=${tag}` : '';
        const address = `www.${market.amazon_domain}/dp/${encodeURIComponent(deal.asin)}${query}${mark}`;
        return c.json({
          https_url: `https://${address}`,
          app_url: os === 'web' ? `https://${address}` : `com.amazon.mobile.shopping.web://${address}`,
          tracking_id: tag,
        });
      })
      .get('/deeplink/redirect', (c) => {
        const { asin = '', platform = '', destination_url: destination } = c.req.query();
        const build = DESTINATIONS[platform.toLowerCase()];
        if (!build) return refuse(400, 'unknown platform');
        if (asin) return c.redirect(redirectWith(build(encodeURIComponent(asin))));
        return destination?.startsWith('https://') ? c.redirect(destination) : refuse(400, 'asin is missing');
      })
      .post('/deeplink/walmart-visit', (c) =>
        c.req.query('asin') ? c.json({ success: true }) : refuse(400, 'asin is missing'),
      )
      .get('/deeplink/ads-shortlink', (c) =>
        c.json({ url: `https://link.korvanta.example/${backend.nextId().toString(36)}` }),
      ),
    web: new Hono().post('/deal/add-visit', (c) => c.json({ success: true })),
    root: new Hono().post('/brimfen/*', (c) => c.json({ success: true })),
  };
});
