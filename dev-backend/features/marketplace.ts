import { Hono } from 'hono';

import { defineFeature } from '../feature';
import { findMarket } from '../seed/markets';

/** What the services offer in the market that the caller names, and where the caller stands. */
export default defineFeature((backend) => ({
  rest: new Hono().get('/marketplace', (c) => {
    const code = c.req.header('x-marketplace') ?? 'US';
    const market = findMarket(code);
    if (!market) return c.json({ error: `market not served: ${code}` }, 400);
    return c.json({
      country: market.code,
      marketplace_id: market.marketplaceId,
      currency: market.currency,
      features: backend.marketFeatures[market.code] ?? {},
      retailers: market.retailers,
      ...(market.code === 'US' && { retailer_status: { ebay: 'admin', wayfair: 'admin' } }),
      geo_country: backend.geoCountry,
    });
  }),
}));
