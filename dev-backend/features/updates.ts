import { setTimeout as pause } from 'node:timers/promises';

import { Hono } from 'hono';

import { defineFeature } from '../feature';

interface Order {
  /** A broken update arrives like any other and never comes to run. */
  answer: 'nothing' | 'update' | 'broken' | 'rollback';
  downloadMs?: number;
  /** So many downloads break off before one arrives. */
  failingDownloads?: number;
}

/** The update server, for the browser's stand-in of the update service. */
export default defineFeature((backend) => {
  let order: Order = { answer: 'nothing' };
  let manifest: object | undefined;
  const offer = () => ({ manifest, isRollBackToEmbedded: order.answer === 'rollback' });

  return {
    root: new Hono()
      .get('/updates/check', (c) => c.json(offer()))
      .get('/updates/download', async (c) => {
        await pause(order.downloadMs ?? 0);
        if (!order.failingDownloads) return c.json(offer());
        order.failingDownloads -= 1;
        return c.json({ error: 'the download broke off' }, 503);
      }),
    control: new Hono()
      .get('/updates', (c) => c.json(order))
      .put('/updates', async (c) => {
        order = await c.req.json<Order>();
        const isBroken = order.answer === 'broken';
        manifest =
          order.answer === 'update' || isBroken
            ? { id: `update-${backend.nextId()}`, createdAt: backend.clock.iso(), isBroken }
            : undefined;
        return c.json({ ...order, manifest });
      }),
  };
});
