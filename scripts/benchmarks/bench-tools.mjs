import { serve } from '@hono/node-server';

import { Backend } from '../../dev-backend/backend.ts';
import { StaticFiles } from '../../dev-backend/server/staticFiles.ts';

/** An export with a backend of its own, so that all pages are served alike. `amend` may change its answers. */
export async function serveBuild(folder, amend) {
  const app = new Backend().createApp(new StaticFiles(folder), () => {});
  return new Promise((resolve) => {
    const fetch = async (request, connection) => {
      if (!amend) return app.fetch(request, connection);
      // What is to be changed must not come compressed.
      request.headers.delete('accept-encoding');
      return amend(request, await app.fetch(request, connection));
    };
    const server = serve({ fetch, port: 0 }, ({ port }) =>
      resolve({ url: `http://localhost:${port}/`, close: () => server.close() }),
    );
  });
}

export const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)];
