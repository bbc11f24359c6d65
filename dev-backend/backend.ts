import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { HTTPException } from 'hono/http-exception';

import { Catalog } from './catalog/Catalog';
import { Clock } from './clock';
import { controlRoutes } from './control/routes';
import { loadFeatures } from './features';
import { createFlags } from './seed/flags';
import { previewBackends, previewPath } from './seed/previewBackends';
import { allowAllOrigins } from './server/cors';
import { Faults } from './server/faults';
import { nameMediaHost } from './server/mediaHost';
import { RequestLog } from './server/requestLog';
import type { StaticFiles } from './server/staticFiles';
import { unpackBodies } from './server/unpack';
import { Accounts } from './supabase/Accounts';
import { authRoutes } from './supabase/authRoutes';
import { Database } from './supabase/Database';
import { dataRoutes } from './supabase/dataRoutes';
import { storageRoutes } from './supabase/storageRoutes';

/** The REST API answers at each of the addresses that the app can be pointed at. */
const REST_TARGETS = [
  '/rest',
  '/rest-fallback',
  '/rest-newest',
  '/rest-blue',
  '/rest-green',
  ...previewBackends.filter(({ healthy }) => healthy).map(previewPath),
];

interface Mail {
  at: string;
  to: string;
  subject: string;
  text: string;
}

/** Something that the app reported to one of its analytics services. */
export interface ReportedEvent {
  at: string;
  service: string;
  name: string;
  userId: string;
  properties: Record<string, unknown>;
}

interface Purchase {
  userId: string;
  event_id: string;
  deal_hash: string;
  occurred_at: string;
  savings_amount: number;
}

/** One life of the backend, from a start or reset to the next: its clock, its records and its services. */
export class Backend {
  readonly clock = new Clock();
  readonly requests = new RequestLog(this.clock);
  readonly faults = new Faults();
  readonly mails: Mail[] = [];
  readonly events: ReportedEvent[] = [];
  readonly flags = createFlags();
  readonly catalog = new Catalog(this.clock);
  readonly accounts = new Accounts(this.clock.iso());
  readonly database = new Database();

  /** Hashes of the deals that a shopper or a guest's device has seen. */
  readonly seenDeals = new Map<string, Set<string>>();

  /** What shoppers have said that they bought, the newest first. */
  readonly purchases: Purchase[] = [];

  /** The author of each post that was written since the start. */
  readonly postAuthors: string[] = [];

  /** ISO country from which every caller seems to call. */
  geoCountry: string | null = 'US';

  /** Capabilities that the services switch off (or on) in a market, by market code. */
  readonly marketFeatures: Record<string, Record<string, boolean>> = {};

  private lastId = 0;

  nextId(): number {
    return ++this.lastId;
  }

  sendMail(mail: Omit<Mail, 'at'>): void {
    this.mails.unshift({ at: this.clock.iso(), ...mail });
  }

  /** All services on one address. */
  createApp(files: StaticFiles, reset: () => void): Hono {
    const app = new Hono();
    app.use(allowAllOrigins, compress(), unpackBodies);
    app.use(this.requests.middleware, this.faults.middleware, nameMediaHost);
    app.route('/control', controlRoutes(this, reset));
    app.route('/supabase/auth/v1', authRoutes(this));
    app.route('/supabase/rest/v1', dataRoutes(this));
    app.route('/supabase/storage/v1', storageRoutes(this));
    for (const createFeature of loadFeatures()) {
      const { rest, web, root, control, tables, procedures } = createFeature(this);
      this.database.add(tables, procedures);
      if (rest) for (const target of REST_TARGETS) app.route(target, rest);
      if (web) app.route('/web/api', web);
      if (control) app.route('/control/api', control);
      if (root) app.route('/', root);
    }
    for (const service of [...REST_TARGETS, '/web', '/supabase', '/media', '/analytics', '/brimfen']) {
      app.all(`${service}/*`, (c) => c.json({ error: `no such path: ${c.req.path}` }, 404));
    }
    app.get('*', files.serve);
    app.onError((error, c) => {
      if (error instanceof HTTPException) return error.getResponse();
      if (error instanceof SyntaxError) return c.json({ error: 'the body is not JSON' }, 400);
      console.error(`${c.req.method} ${c.req.path}`, error);
      return c.json({ error: error.message }, 500);
    });
    return app;
  }
}
