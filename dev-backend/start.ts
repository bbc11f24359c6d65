/*
 * Binds one HTTP server to a backend that can be replaced while the server keeps listening.
 */
import path from 'node:path';

import { serve } from '@hono/node-server';
import type { Hono } from 'hono';

import { Backend } from './backend';
import { StaticFiles } from './server/staticFiles';

export interface DevBackend {
  url: string;
  close(): Promise<void>;
}

/** Starts the backend; port 0 takes any free one. A taken port fails with the code EADDRINUSE. */
export async function startDevBackend(options: { port: number; host?: string }): Promise<DevBackend> {
  // Made outside `reset`, so files in memory outlast it.
  const files = new StaticFiles(path.join(__dirname, '..', 'dist'));
  let app: Hono;
  const reset = () => {
    app = new Backend().createApp(files, reset);
  };
  reset();

  const host = options.host ?? 'localhost';
  return new Promise((resolve, reject) => {
    // `app` is looked up at each request, so the next one after a reset reaches the new backend.
    const server = serve(
      { fetch: (request, env) => app.fetch(request, env), port: options.port, hostname: options.host },
      ({ port }) =>
        resolve({
          url: `http://${host}:${port}`,
          // Closing waits for open connections, and kept-alive ones could hold it up, so they are
          // cut.
          close: () =>
            new Promise((closed) => {
              server.close(() => closed());
              if ('closeAllConnections' in server) server.closeAllConnections();
            }),
        }),
    );
    server.on('error', reject);
  });
}
