import { Hono } from 'hono';

import { marketOf, requireUserId } from '../caller';
import { cents, moneyOf } from '../catalog/money';
import { Random } from '../catalog/random';
import { defineFeature } from '../feature';
import { shoppers } from '../seed/shoppers';

/** Shoppers with purchases, by the start of their address. Everybody else has bought nothing. */
const SAVERS: Record<string, { count: number; percentile: number; yearsAgo: number } | undefined> = {
  mia: { count: 60, percentile: 87.3, yearsAgo: 0 },
  // His record is last year's, so its receipt is open all year.
  theo: { count: 9, percentile: 96, yearsAgo: 1 },
};

/** Among a saver's purchases, from the newest. */
const UNTITLED = 2;
const BOUGHT_ABROAD = 4;

export default defineFeature((backend) => ({
  rest: new Hono().get('/user/savings', (c) => {
    const { catalog, clock } = backend;
    const userId = requireUserId(c, backend);
    const market = marketOf(c);
    const money = moneyOf(market);
    const rounded = money.currency === 'JPY' ? Math.round : cents;
    const abroad =
      money.currency === 'USD'
        ? { savings_amount: 5000, currency: 'JPY' }
        : { savings_amount: 18.5, currency: 'USD' };
    const random = new Random(`savings ${userId}`);
    const saver = SAVERS[shoppers.find(({ id }) => id === userId)?.email.split('@')[0] ?? ''];
    const count = saver?.count ?? 0;
    const thisYear = new Date(clock.now()).getUTCFullYear();
    const seedYear = thisYear - (saver?.yearsAgo ?? 0);
    const start = Date.UTC(seedYear, 0, 1);
    const end = Math.min(clock.now(), Date.UTC(seedYear + 1, 0, 1));
    const deals = catalog.everOffered(market);

    const seeded = Array.from({ length: count }, () => start + random.next() * (end - start))
      .sort((a, b) => b - a)
      .map((time, index) => {
        const deal = random.pick(deals);
        return {
          event_id: `purchase-${index}`,
          deal_hash: deal.hash,
          title: index === UNTITLED ? '' : deal.title,
          savings_amount: rounded(deal.listPrice - deal.price),
          currency: money.currency,
          occurred_at: new Date(time).toISOString(),
          category: deal.category,
          ...(index === BOUGHT_ABROAD && abroad),
        };
      });

    const reported = backend.purchases.flatMap(({ userId: buyer, ...purchase }) => {
      const deal = catalog.byHash(purchase.deal_hash);
      if (buyer !== userId || deal?.market !== market) return [];
      return [{ ...purchase, title: deal.title, currency: money.currency, category: deal.category }];
    });
    const year = reported.length > 0 ? thisYear : seedYear;
    const purchases = [...reported, ...(year === seedYear ? seeded : [])];

    const sum = (list: typeof purchases) =>
      rounded(
        list.reduce((total, item) => total + (item.currency === money.currency ? item.savings_amount : 0), 0),
      );
    return c.json({
      total_savings: rounded(sum(seeded) * 1.4 + sum(reported)),
      purchase_count: Math.round(count * 1.4) + reported.length,
      ...money,
      year,
      yearly_savings: sum(purchases),
      yearly_purchase_count: purchases.length,
      monthly_savings: Array.from({ length: 12 }, (_, month) =>
        sum(purchases.filter(({ occurred_at: at }) => new Date(at).getUTCMonth() === month)),
      ),
      yearly_percentile: saver?.percentile ?? null,
      monthly_percentile: saver ? cents(saver.percentile - 14.55) : null,
      ...(c.req.query('details') === '1' && { purchases }),
    });
  }),
}));
