import { Hono } from 'hono';

import { getMarketplaceCapabilities, type Market, MARKETS } from '@korvanta/marketplace';

import { marketOf } from '../caller';
import { defineFeature } from '../feature';

/** What the services offer in the market that the caller names, and where the caller stands. */
export default defineFeature((backend) => {
  const ordered: Partial<Record<Market, Record<string, string>>> = {};
  const retailerStatus = (market: Market) =>
    Object.fromEntries(
      Object.entries({ ...getMarketplaceCapabilities(market).retailer_status, ...ordered[market] }).filter(
        ([, status]) => status !== 'on',
      ),
    );

  return {
    rest: new Hono().get('/marketplace', (c) => {
      const { country, marketplace_id, currency, features, retailers, retailer_status } =
        getMarketplaceCapabilities(marketOf(c));
      return c.json({
        country,
        marketplace_id,
        currency,
        features: { ...features, ...backend.marketFeatures[country] },
        retailers,
        ...((retailer_status || ordered[country]) && { retailer_status: retailerStatus(country) }),
        geo_country: backend.geoCountry,
      });
    }),
    control: new Hono()
      .get('/retailers', (c) =>
        c.json(Object.fromEntries(MARKETS.map((code) => [code, retailerStatus(code)]))),
      )
      .put('/retailers', async (c) => {
        const { market, retailer, status } = await c.req.json<{
          market: Market;
          retailer: string;
          status: string;
        }>();
        if (!MARKETS.includes(market)) return c.json({ error: 'no such market' }, 404);
        ordered[market] = { ...ordered[market], [retailer]: status };
        return c.json(retailerStatus(market));
      }),
  };
});
