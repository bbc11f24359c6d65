/*
 * Lets tests and the control page read and change the running backend. The handlers keep no state
 * of their own: they work on the objects inside `backend`, so a change counts for whatever reads
 * those objects next. Lists and rows are changed in place for that reason, since a copy would
 * leave the other holders with the old data. The JSON routes are gathered in `api`, which is
 * mounted below `/api` beside the page and its scripts.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { Hono } from 'hono';

import { getMarketplaceCapabilities, MARKETS, type Market } from '@korvanta/marketplace';

import type { Backend } from '../backend';
import { MINUTE } from '../clock';
import { flagKeys, type Flag } from '../seed/flags';
import type { Fault } from '../server/faults';
import type { Row } from '../supabase/Database';

/**
 * A field that is absent leaves its setting alone, which differs from null: null is a value for
 * `geoCountry` and an instruction for `now`.
 */
interface Settings {
  primaryDown?: boolean;
  geoCountry?: string | null;
  /** Moves the clock to this time; null gives back real time. */
  now?: string | null;
  /** Moves the clock by this much. */
  moveClockByMs?: number;
}

/** The control page and the same controls as JSON, for tests. */
export function controlRoutes(backend: Backend, reset: () => void): Hono {
  // These objects are taken once, when the routes are built. `geoCountry` is read through
  // `backend` instead, because it is a plain value that gets reassigned and a copy here would go
  // stale.
  const { catalog, clock, database, events, faults, flags, mails, requests } = backend;
  // A function, so that an answer shows the state at that moment, including what a PUT has just
  // changed.
  const settings = () => ({
    primaryDown: faults.primaryDown,
    geoCountry: backend.geoCountry,
    now: clock.iso(),
    clockOffsetMs: clock.offsetMs,
  });
  const done = { ok: true };

  const api = new Hono()
    .get('/requests', (c) => {
      // The conditions add up, and one that is absent lets everything through. `since` is a
      // request id, not a time: `since=40` starts with id 41.
      const { path: piece, method, since, limit } = c.req.query();
      const found = requests
        .list()
        .filter(
          (entry) =>
            (!piece || entry.path.includes(piece)) &&
            (!method || entry.method === method.toUpperCase()) &&
            (!since || entry.id > Number(since)),
        );
      // Cuts from the front of the list. A limit that is missing, zero or not a number becomes
      // 200.
      return c.json(found.slice(0, Number(limit) || 200));
    })
    .delete('/requests', (c) => {
      requests.clear();
      return c.json(done);
    })
    .get('/mails', (c) => c.json(mails))
    .get('/events', (c) => {
      const { name, service, limit } = c.req.query();
      const found = events.filter(
        (event) => (!name || event.name === name) && (!service || event.service === service),
      );
      return c.json(found.slice(0, Number(limit) || 200));
    })
    .delete('/events', (c) => {
      // Empties the array itself, because the backend holds this same array.
      events.splice(0);
      return c.json(done);
    })

    .get('/faults', (c) => c.json(faults.list()))
    .post('/faults', async (c) => {
      const fault = await c.req.json<Omit<Fault, 'id'>>();
      // Only the path is checked here; the other fields go to `faults.add` as they were sent.
      if (typeof fault.path !== 'string' || !fault.path) return c.json({ error: '"path" is missing' }, 400);
      return c.json(faults.add(fault), 201);
    })
    .delete('/faults', (c) => {
      faults.clear();
      return c.json(done);
    })
    .delete('/faults/:id', (c) => {
      faults.remove(Number(c.req.param('id')));
      return c.json(done);
    })

    .get('/settings', (c) => c.json(settings()))
    .put('/settings', async (c) => {
      const wanted = await c.req.json<Settings>();
      // Compares with undefined, not by truth, so that `false` and null get through as wanted
      // values.
      if (wanted.primaryDown !== undefined) faults.primaryDown = wanted.primaryDown;
      if (wanted.geoCountry !== undefined) backend.geoCountry = wanted.geoCountry;
      // Runs before the move below, so a body with both fields sets the time first and then shifts
      // it: 12:00 with 60000 ms ends at 12:01.
      if (wanted.now !== undefined) clock.moveTo(wanted.now === null ? Date.now() : Date.parse(wanted.now));
      if (wanted.moveClockByMs) clock.moveBy(wanted.moveClockByMs);
      return c.json(settings());
    })

    .get('/flags', (c) => c.json(Object.fromEntries(flagKeys.map((key) => [key, flags.get(key) ?? null]))))
    .put('/flags/:key', async (c) => {
      const flag = await c.req.json<Flag>();
      // Checks the type and not the truth of the value, since `false` and an empty string are
      // proper flag values.
      if (!['boolean', 'string'].includes(typeof flag.value))
        return c.json({ error: '"value" is missing' }, 400);
      flags.set(c.req.param('key'), flag);
      return c.json(flag);
    })
    .delete('/flags/:key', (c) => {
      // The list of flags then shows null for this key, if it is one of `flagKeys`.
      flags.delete(c.req.param('key'));
      return c.json(done);
    })

    .get('/markets', (c) =>
      c.json(
        Object.fromEntries(
          MARKETS.map((code) => [
            code,
            { ...getMarketplaceCapabilities(code).features, ...backend.marketFeatures[code] },
          ]),
        ),
      ),
    )
    .put('/markets/:code', async (c) => {
      const code = c.req.param('code') as Market;
      // The cast above checks nothing at run time; this line is what keeps unknown codes out of
      // `marketFeatures`.
      if (!MARKETS.includes(code)) return c.json({ error: 'no such market' }, 404);
      const switches = await c.req.json<Record<string, boolean>>();
      // Lays the new switches over earlier ones, so sending `a` and later `b` keeps both. The
      // answer holds only these overrides, whereas GET shows them on top of the market's own
      // features.
      backend.marketFeatures[code] = { ...backend.marketFeatures[code], ...switches };
      return c.json(backend.marketFeatures[code]);
    })

    .get('/tables', (c) => c.json(database.names()))
    .get('/tables/:name', (c) => c.json(database.rows(c.req.param('name'))))
    .post('/tables/:name', async (c) => {
      const table = database.find(c.req.param('name'));
      if (!table) return c.json({ error: 'no such table' }, 404);
      // The body comes last, so a test can choose its own id and times; the values above it only
      // fill gaps.
      const row = {
        id: `row-${backend.nextId()}`,
        created_at: clock.iso(),
        updated_at: clock.iso(),
        ...(await c.req.json<Row>()),
      };
      table.rows.push(row);
      return c.json(row, 201);
    })
    .patch('/tables/:name/:id', async (c) => {
      // The id in the address is text, so a row's id is turned into text too: 7 matches "7".
      const row = database.rows(c.req.param('name')).find(({ id }) => String(id) === c.req.param('id'));
      return row
        ? c.json(Object.assign(row, await c.req.json<Row>()))
        : c.json({ error: 'no such row' }, 404);
    })
    .delete('/tables/:name/:id', (c) => {
      // Answers the same for an unknown table or row, so a delete can be repeated.
      const table = database.find(c.req.param('name'));
      if (table) database.remove(table, ({ id }) => String(id) === c.req.param('id'));
      return c.json(done);
    })
    /** The data of one app setting: the shortest way to change what the app is steered by. */
    .put('/app-config/:key', async (c) => {
      const rows = database.rows('app_config');
      const key = c.req.param('key');
      const data = await c.req.json<Row>();
      const known = rows.find((row) => row.config_key === key);
      const stamps = { updated_at: clock.iso(), is_active: true };
      // Replaces the data as a whole and does not merge it: `{a: 1}` over `{a: 0, b: 2}` leaves
      // `{a: 1}`. The row's other columns stay, but it becomes active again.
      if (known) Object.assign(known, stamps, { config_data: data });
      else {
        const id = `row-${backend.nextId()}`;
        rows.push({
          id,
          config_key: key,
          config_data: data,
          description: null,
          created_at: clock.iso(),
          ...stamps,
        });
      }
      return c.json(data);
    })

    /** Changes a deal: any field as it goes over the wire, and `endsInMinutes`. */
    .patch('/deals/:hash', async (c) => {
      const deal = catalog.byHash(c.req.param('hash'));
      if (!deal) return c.json({ error: 'no such deal' }, 404);
      // Takes `endsInMinutes` out, so that it does not end up among the fields on the wire.
      const { endsInMinutes, ...fields } = await c.req.json<Row & { endsInMinutes?: number }>();
      Object.assign(deal.wire, fields);
      if (endsInMinutes !== undefined) {
        // Counts from the backend's clock, which may have been moved: 30 means 1,800,000 ms after
        // its present time, and 0 means now. The number and the wire's date must change together
        // to agree. Coming after the other fields, this date wins over one sent in the same body.
        deal.endsAt = clock.now() + endsInMinutes * MINUTE;
        deal.wire[deal.retailer === 'amazon' ? 'expired_at' : 'expiry_date'] = new Date(
          deal.endsAt,
        ).toISOString();
      }
      return c.json(deal.wire);
    })

    .post('/reset', (c) => {
      reset();
      return c.json(done);
    });

  // Reads from disk at each request, so an edited page or script shows after a reload. The route
  // for scripts admits lower-case letters and hyphens before `.js`, so a file named with digits or
  // capitals would not be served.
  const file = (name: string) => readFile(path.join(__dirname, name), 'utf8');
  return new Hono()
    .get('/', async (c) => c.html(await file('page.html')))
    .get('/:script{[a-z-]+\\.js}', async (c) =>
      c.body(await file(c.req.param('script')), 200, { 'content-type': 'text/javascript' }),
    )
    .route('/api', api);
}
