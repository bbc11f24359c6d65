import { Hono } from 'hono';

import { Clock } from './clock';
import { controlRoutes } from './control/routes';
import { loadFeatures } from './features';
import { allowAllOrigins } from './server/cors';
import { Faults } from './server/faults';
import { RequestLog } from './server/requestLog';
import type { StaticFiles } from './server/staticFiles';

export interface Mail {
  at: string;
  to: string;
  subject: string;
  text: string;
}

/** One life of the backend, from a start or reset to the next: its clock, its records and its services. */
export class Backend {
  readonly clock = new Clock();
  readonly requests = new RequestLog(this.clock);
  readonly faults = new Faults();
  readonly mails: Mail[] = [];

  /** ISO country from which every caller seems to call. */
  geoCountry: string | null = 'US';

  /** Capabilities that the services switch off (or on) in a market, by market code. */
  readonly marketFeatures: Record<string, Record<string, boolean>> = {};

  sendMail(mail: Omit<Mail, 'at'>): void {
    this.mails.unshift({ at: this.clock.iso(), ...mail });
  }

  /** All services on one address. */
  createApp(files: StaticFiles, reset: () => void): Hono {
    const app = new Hono();
    app.use(allowAllOrigins, this.requests.middleware, this.faults.middleware);
    app.route('/control', controlRoutes(this, reset));
    for (const createFeature of loadFeatures()) {
      const { rest, web, root } = createFeature(this);
      if (rest) {
        app.route('/rest', rest);
        app.route('/rest-fallback', rest);
      }
      if (web) app.route('/web/api', web);
      if (root) app.route('/', root);
    }
    for (const service of ['rest', 'rest-fallback', 'web', 'supabase', 'media', 'analytics']) {
      app.all(`/${service}/*`, (c) => c.json({ error: `no such path: ${c.req.path}` }, 404));
    }
    app.get('*', files.serve);
    app.onError((error, c) => {
      console.error(`${c.req.method} ${c.req.path}`, error);
      return c.json({ error: error.message }, 500);
    });
    return app;
  }
}
