import { cors } from 'hono/cors';

/** Reply headers that the app reads; a browser on another port sees only what is named here. */
const EXPOSED = [
  'Content-Range',
  'Date',
  'Retry-After',
  'X-Search-Id',
  'X-Search-Variant',
  'X-Search-Corrected-Query',
  'X-Search-Correction-Mode',
  'X-Rerank-Status',
  'X-Feed-Slate-Id',
  'X-Similar-Id',
];

/** The hot-reload server runs on another port, so every origin may call. */
export const allowAllOrigins = cors({
  origin: (origin) => origin || '*',
  allowMethods: ['GET', 'HEAD', 'POST', 'PUT', 'PATCH', 'DELETE'],
  exposeHeaders: EXPOSED,
  maxAge: 600,
});
