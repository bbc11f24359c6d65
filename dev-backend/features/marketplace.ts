import { Hono } from 'hono';

import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { marketOf } from '../caller';
import { defineFeature } from '../feature';

/** What the services offer in the market that the caller names, and where the caller stands. */
export default defineFeature((backend) => ({
  rest: new Hono().get('/marketplace', (c) => {
    const { country, marketplace_id, currency, features, retailers, retailer_status } =
      getMarketplaceCapabilities(marketOf(c));
    return c.json({
      country,
      marketplace_id,
      currency,
      features: { ...features, ...backend.marketFeatures[country] },
      retailers,
      ...(retailer_status && { retailer_status }),
      geo_country: backend.geoCountry,
    });
  }),
}));
