import type { MiddlewareHandler } from 'hono';

import { MEDIA } from '../catalog/pictureAddress';

/** Seed data names pictures without a host; the caller gets them on the host that it reached. */
export const nameMediaHost: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.headers.get('content-type')?.includes('json')) return;
  const text = await c.res.text();
  const headers = new Headers(c.res.headers);
  headers.delete('content-length');
  const { origin } = new URL(c.req.url);
  c.res = new Response(c.res.status === 204 ? null : text.replaceAll(MEDIA, `${origin}/media/`), {
    status: c.res.status,
    headers,
  });
};
