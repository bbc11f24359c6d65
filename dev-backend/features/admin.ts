/*
 * Gives admins a list of preview backends and a way to send test pushes. A push is posted to the
 * web route, waits in memory under each of its tokens, and leaves when a browser collects with
 * that token. The two routes share only `waitingPushes`, which starts empty whenever the factory
 * runs.
 */
import { Hono, type Context } from 'hono';

import type { Backend } from '../backend';
import { refuse, requireUserId } from '../caller';
import { defineFeature } from '../feature';
import { previewBackends, previewPath } from '../seed/previewBackends';

function requireAdmin(c: Context, backend: Backend): void {
  const userId = requireUserId(c, backend);
  // Looks at the row on each call, so a changed `is_admin` counts from the next request. Someone
  // without a row is no admin.
  const isAdmin = backend.database.rows('users').some((user) => user.id === userId && user.is_admin);
  if (!isAdmin) refuse(403, 'Only admins may do this');
}

/** What the tools of admins ask for: the backends of pull requests, and test pushes. */
export default defineFeature((backend) => {
  /** By token, until its browser fetches them. */
  const waitingPushes = new Map<unknown, object[]>();

  const root = new Hono()
    .get('/rest-fallback/previews', (c) => {
      requireAdmin(c, backend);
      // Makes the preview addresses start with the host that the caller itself used.
      const { origin } = new URL(c.req.url);
      return c.json({
        previews: previewBackends.map((each) => ({ ...each, url: origin + previewPath(each) })),
      });
    })
    .post('/push/collect', async (c) => {
      const { token } = await c.req.json();
      const pushes = waitingPushes.get(token) ?? [];
      // Removed once read, so a push is handed over a single time; a token with nothing waiting
      // gets an empty list.
      waitingPushes.delete(token);
      return c.json(pushes);
    });
  for (const down of previewBackends.filter(({ healthy }) => !healthy))
    root.all(`${previewPath(down)}/*`, (c) => c.json({ error: 'this preview is down' }, 503));

  return {
    root,
    web: new Hono().post('/admin/send-notification', async (c) => {
      requireAdmin(c, backend);
      const { tokens, deal_hash: dealHash, title, body, image } = await c.req.json();
      if (!Array.isArray(tokens) || typeof dealHash !== 'string')
        return refuse(400, 'tokens or deal_hash missing');
      // For an unknown hash `asin` is undefined and drops out of the JSON, but the push still goes
      // out.
      const asin = backend.catalog.byHash(dealHash)?.productId;
      const push = { title, body, data: { dealHash, asin, imageUrl: image } };
      // Appends, so earlier pushes stay until collected.
      for (const token of tokens) waitingPushes.set(token, [...(waitingPushes.get(token) ?? []), push]);
      return c.json({ success: true, jobId: `job-${backend.nextId()}` });
    }),
  };
});
