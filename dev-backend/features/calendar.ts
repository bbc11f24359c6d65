import { type Context, Hono } from 'hono';

import { catalogAnswer, refuse } from '../caller';
import { slugOf } from '../catalog/products';
import { Random } from '../catalog/random';
import { DAY } from '../clock';
import { defineFeature } from '../feature';
import { foodDeals, shoppingEvents } from '../seed/calendar';
import type { Row } from '../supabase/Database';

/** The token of the tool that fills the calendar. */
const INGEST_TOKEN = process.env.INGEST_TOKEN ?? 'development-ingest-token';

/** The shopping calendar: food deals, events, and the order of a day's entries. */
export default defineFeature(({ catalog, clock }) => {
  const day = (offset: number) => clock.iso(offset * DAY).slice(0, 10);
  const deals = foodDeals.map(({ title, restaurant, start, end }, index) => {
    const hash = `fooddeal_${index + 1}`;
    const image = catalog.byHash(hash)?.wire.image;
    return {
      deal_hash: hash,
      deal_date: day(start),
      end_date: day(end),
      title,
      restaurant,
      image_url: image,
    };
  });
  let order: Row = {};

  const requireToken = (c: Context) => {
    if (c.req.header('x-ingest-token') !== INGEST_TOKEN) refuse(401, 'ingest token missing or wrong');
  };

  return {
    rest: new Hono()
      .get('/food-deals/calendar', (c) => {
        const { from = '0000', to = '9999' } = c.req.query();
        return catalogAnswer(c, {
          deals: deals.filter((deal) => deal.end_date >= from && deal.deal_date <= to),
        });
      })
      .get('/calendar/rankings', (c) => {
        const { from = day(0), to = day(14) } = c.req.query();
        const rankings: Record<string, { scores: Record<string, number> }> = {};
        for (let time = Date.parse(from); time <= Date.parse(to); time += DAY) {
          const key = new Date(time).toISOString().slice(0, 10);
          const running = deals.filter((deal) => deal.deal_date <= key && deal.end_date >= key);
          const scores = running.map(({ deal_hash: hash }) => [
            `food:${hash}`,
            new Random(`${hash} ${key}`).next(),
          ]);
          if (running.length > 0) rankings[key] = { scores: Object.fromEntries(scores) };
        }
        return c.json({ rankings });
      })
      .get('/admin/calendar/order', (c) => {
        requireToken(c);
        return c.json({ order });
      })
      .post('/admin/calendar/order', async (c) => {
        requireToken(c);
        order = await c.req.json<Row>();
        return c.json({ success: true });
      }),
    tables: {
      calendar_events: {
        rows: shoppingEvents.map(([title, description, start, end, address], index) => ({
          id: `event-${index + 1}`,
          is_active: true,
          title,
          description,
          event_type: 'sale',
          start_date: day(start),
          end_date: day(end),
          image_url: `media://events/${slugOf(title)}/public`,
          destination_url: address,
          created_at: clock.iso(),
          updated_at: clock.iso(),
        })),
        key: 'id',
        read: 'all',
        write: 'nobody',
      },
    },
  };
});
