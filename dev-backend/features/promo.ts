import { Hono } from 'hono';

import { catalogAnswer, marketOf, refuse, requireUserId } from '../caller';
import { filterDeals, hasPromoCode } from '../catalog/filters';
import { defineFeature } from '../feature';

/** How promo-code collections are counted, by the name in the summary. */
const COUNTED: Record<string, string> = {
  Tech: 'Electronics',
  'Beauty & Personal Care': 'Beauty & Personal Care',
  Home: 'Home & Kitchen',
  'Toys & Games': 'Toys & Games',
  'Health & Wellness': 'Health & Household',
  'Clothing, Shoes & Jewelry': 'Clothing, Shoes & Jewelry',
  'Tools & Home Improvement': 'Tools & Home Improvement',
  'Baby Products': 'Baby Products',
  'Sports & Outdoors': 'Sports & Outdoors',
  'Patio, Lawn & Garden': 'Patio, Lawn & Garden',
  'Food & Grocery': 'Grocery & Gourmet Food',
  'Office Products': 'Office Products',
  'Arts & Crafts': 'Arts, Crafts & Sewing',
  'Pet Supplies': 'Pet Supplies',
  'Musical Instruments': 'Musical Instruments',
  Automotive: 'Automotive',
};

/** Promo-code counts for signed-in shoppers, code checks, and reports about deals. */
export default defineFeature((backend) => {
  const { catalog, clock } = backend;
  return {
    rest: new Hono().get('/deals/promo-codes/counts', (c) => {
      requireUserId(c, backend);
      const deals = catalog.listed(marketOf(c)).filter(hasPromoCode);
      const categories = Object.entries(COUNTED).map(([name, categories]) => ({
        name,
        count: filterDeals(deals, { categories }, clock.now()).length,
      }));
      return catalogAnswer(c, {
        total: deals.length,
        categories: [{ name: 'Top Codes', count: Math.min(50, deals.length) }, ...categories],
      });
    }),
    web: new Hono()
      /** A code works when the deal carries it; a code that ends in "X" is taken to have run out. */
      .post('/verify-promo', async (c) => {
        const { asin, code } = await c.req.json<{ asin?: string; code?: string }>();
        if (!asin || !code) return refuse(400, 'asin and code are needed');
        const deal = catalog.byProduct(asin, marketOf(c));
        return c.json({
          valid: Boolean(deal?.codes.includes(code)) && !code.endsWith('X'),
          last_verified_time: clock.iso(),
        });
      })
      .post('/report-deal', async (c) => {
        const report = await c.req.json<{
          deal?: { title?: string };
          reportKind?: string;
          reasons?: string[];
        }>();
        if (!report.deal) return refuse(400, 'deal is missing');
        backend.sendMail({
          to: 'deals@korvanta.example',
          subject: `Deal reported: ${report.reportKind ?? 'other'}`,
          text: `${report.deal.title}\n${(report.reasons ?? []).join(', ')}`,
        });
        return c.json({ success: true });
      }),
  };
});
