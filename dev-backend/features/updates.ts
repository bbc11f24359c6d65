import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';

import { Hono, type Context } from 'hono';

import { defineFeature } from '../feature';
import { channelUpdates, previewOtas } from '../seed/updates';

interface Order {
  /** A broken update arrives like any other and never comes to run. */
  answer: 'nothing' | 'update' | 'broken' | 'rollback';
  downloadMs?: number;
  /** How many downloads break off before one succeeds. */
  failingDownloads?: number;
}

/** The update server, for the browser's stand-in of the update service. */
export default defineFeature((backend) => {
  let order: Order = { answer: 'nothing' };
  let manifest: object | undefined;
  const hoursBack = (hours: number) =>
    new Date(Date.parse(backend.clock.iso()) - hours * 3_600_000).toISOString();

  /** Production's update is as old as the build: it only leads back from another channel's. */
  function newestOfChannel({ req }: Context) {
    const channel = req.header('expo-channel-name') ?? 'production';
    const runsAChannelsUpdate = [...channelUpdates.values()].includes(
      req.header('expo-current-update-id') ?? '',
    );
    const id = channel !== 'production' || runsAChannelsUpdate ? channelUpdates.get(channel) : undefined;
    return id && { id, createdAt: hoursBack(3) };
  }

  /** What the control page orders holds for every channel. */
  const offer = (c: Context) => ({
    manifest: order.answer === 'nothing' ? newestOfChannel(c) : manifest,
    isRollBackToEmbedded: order.answer === 'rollback',
  });

  return {
    web: new Hono().get('/internal/preview-otas', (c) =>
      c.json({
        previews: previewOtas.map(({ hoursAgo, ...preview }) => ({
          ...preview,
          createdAt: hoursAgo && hoursBack(hoursAgo),
        })),
        channels: [...channelUpdates.keys()],
      }),
    ),
    root: new Hono()
      .get('/updates/check', (c) => c.json(offer(c)))
      .get('/updates/download', async (c) => {
        await pause(order.downloadMs ?? 0);
        if (!order.failingDownloads) return c.json(offer(c));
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
            ? { id: randomUUID(), createdAt: backend.clock.iso(), isBroken }
            : undefined;
        return c.json({ ...order, manifest });
      }),
  };
});
