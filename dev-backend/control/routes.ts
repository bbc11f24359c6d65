import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { Hono } from 'hono';

import type { Backend } from '../backend';
import type { Fault } from '../server/faults';

interface Settings {
  primaryDown?: boolean;
  geoCountry?: string | null;
  /** Moves the clock to this time; null gives back real time. */
  now?: string | null;
  /** Moves the clock by this much. */
  moveClockBy?: number;
}

/** The control page and the same controls as JSON, for tests. */
export function controlRoutes(backend: Backend, reset: () => void): Hono {
  const { clock, faults, requests, mails } = backend;
  const settings = () => ({
    primaryDown: faults.primaryDown,
    geoCountry: backend.geoCountry,
    now: clock.iso(),
    clockOffsetMs: clock.offsetMs,
  });

  return new Hono()
    .get('/', async (c) => c.html(await readFile(path.join(__dirname, 'page.html'), 'utf8')))
    .get('/api/requests', (c) => {
      const { path: piece, method, since, limit } = c.req.query();
      const found = requests
        .list()
        .filter(
          (entry) =>
            (!piece || entry.path.includes(piece)) &&
            (!method || entry.method === method.toUpperCase()) &&
            (!since || entry.id > Number(since)),
        );
      return c.json(found.slice(0, Number(limit) || 200));
    })
    .delete('/api/requests', (c) => {
      requests.clear();
      return c.json({ ok: true });
    })
    .get('/api/mails', (c) => c.json(mails))
    .get('/api/faults', (c) => c.json(faults.list()))
    .post('/api/faults', async (c) => {
      const fault = await c.req.json<Omit<Fault, 'id'>>();
      if (typeof fault.path !== 'string' || !fault.path) return c.json({ error: '"path" is missing' }, 400);
      return c.json(faults.add(fault), 201);
    })
    .delete('/api/faults', (c) => {
      faults.clear();
      return c.json({ ok: true });
    })
    .delete('/api/faults/:id', (c) => {
      faults.remove(Number(c.req.param('id')));
      return c.json({ ok: true });
    })
    .get('/api/settings', (c) => c.json(settings()))
    .put('/api/settings', async (c) => {
      const wanted = await c.req.json<Settings>();
      if (wanted.primaryDown !== undefined) faults.primaryDown = wanted.primaryDown;
      if (wanted.geoCountry !== undefined) backend.geoCountry = wanted.geoCountry;
      if (wanted.now !== undefined) clock.moveTo(wanted.now === null ? Date.now() : Date.parse(wanted.now));
      if (wanted.moveClockBy) clock.moveBy(wanted.moveClockBy);
      return c.json(settings());
    })
    .post('/api/reset', (c) => {
      reset();
      return c.json({ ok: true });
    });
}
