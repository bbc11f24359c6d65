import type { MiddlewareHandler } from 'hono';

import { changeJson } from './changeJson';
import { MEDIA } from '../catalog/pictureAddress';

/** Seed data names pictures without a host; the caller gets them on the host that it reached. */
export const nameMediaHost: MiddlewareHandler = async (c, next) => {
  await next();
  const { origin } = new URL(c.req.url);
  await changeJson(c, (text) => text.replaceAll(MEDIA, `${origin}/media/`));
};
