import { serve } from '@hono/node-server';

import { Backend } from '../dev-backend/backend.ts';
import { StaticFiles } from '../dev-backend/server/staticFiles.ts';

/** An export with a backend of its own, so that all pages are served alike. */
export async function serveBuild(folder) {
  const app = new Backend().createApp(new StaticFiles(folder), () => {});
  return new Promise((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0 }, ({ port }) =>
      resolve({ url: `http://localhost:${port}/`, close: () => server.close() }),
    );
  });
}

export const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)];
