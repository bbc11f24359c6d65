import { gunzipSync } from 'node:zlib';

import type { MiddlewareHandler } from 'hono';

/** The analytics client packs its bodies; everything behind this reads them as they were. */
export const unpackBodies: MiddlewareHandler = async (c, next) => {
  const isPacked =
    c.req.header('content-encoding') === 'gzip' || c.req.query('compression')?.startsWith('gzip');
  if (isPacked) {
    const packed = Buffer.from(await c.req.raw.arrayBuffer());
    const headers = new Headers(c.req.raw.headers);
    headers.delete('content-encoding');
    headers.set('content-type', 'application/json');
    c.req.raw = new Request(c.req.url, { method: c.req.method, headers, body: gunzipSync(packed) });
  }
  await next();
};
