import { Hono } from 'hono';

import { marketOf, requireUserId } from '../caller';
import { cents, moneyOf } from '../catalog/money';
import { Random } from '../catalog/random';
import { defineFeature } from '../feature';
import { shoppers } from '../seed/shoppers';

/** What a shopper saved this year: the first two have bought things, the others not yet. */
export default defineFeature((backend) => ({
  rest: new Hono().get('/user/savings', (c) => {
    const { catalog, clock } = backend;
    const userId = requireUserId(c, backend);
    const market = marketOf(c);
    const money = moneyOf(market);
    const random = new Random(`savings ${userId}`);
    const count = [26, 9][shoppers.findIndex(({ id }) => id === userId)] ?? 0;
    const now = new Date(clock.now());
    const startOfYear = Date.UTC(now.getUTCFullYear(), 0, 1);
    const deals = catalog.running(market);

    const purchases = Array.from({ length: count }, (_, index) => {
      const deal = random.pick(deals);
      return {
        event_id: `purchase-${index}`,
        deal_hash: deal.hash,
        title: deal.title,
        savings_amount: cents(deal.listPrice - deal.price),
        currency: money.currency,
        occurred_at: new Date(startOfYear + random.next() * (now.getTime() - startOfYear)).toISOString(),
        category: deal.category,
      };
    }).sort((a, b) => (a.occurred_at < b.occurred_at ? 1 : -1));

    const sum = (list: typeof purchases) =>
      cents(list.reduce((total, { savings_amount: saved }) => total + saved, 0));
    const thisYear = sum(purchases);
    return c.json({
      total_savings: cents(thisYear * 1.4),
      purchase_count: Math.round(count * 1.4),
      ...money,
      year: now.getUTCFullYear(),
      yearly_savings: thisYear,
      yearly_purchase_count: count,
      monthly_savings: Array.from({ length: 12 }, (_, month) =>
        sum(purchases.filter(({ occurred_at: at }) => new Date(at).getUTCMonth() === month)),
      ),
      yearly_percentile: count > 0 ? 60 + Math.round(random.next() * 35) : null,
      monthly_percentile: count > 0 ? 40 + Math.round(random.next() * 40) : null,
      ...(c.req.query('details') === '1' && { purchases }),
    });
  }),
}));
