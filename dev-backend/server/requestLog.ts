import type { MiddlewareHandler } from 'hono';

import type { Clock } from '../clock';

export interface LoggedRequest {
  id: number;
  at: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** Parsed when it was JSON, else text; binary bodies are told by their size. */
  body: unknown;
  /** Null while the answer is on its way, and for a connection that was cut. */
  status: number | null;
  durationMs: number | null;
  responseHeaders: Record<string, string>;
}

const KEPT = 2_000;
/** The control page itself, and the app's look at the flags every few seconds. */
const UNLOGGED = /^\/(control|analytics\/flags$)/;
const TEXT_TYPES = /json|text|urlencoded|^$/;

/** The newest requests, newest first. */
export class RequestLog {
  private entries: LoggedRequest[] = [];
  private nextId = 1;

  constructor(private readonly clock: Clock) {}

  list(): LoggedRequest[] {
    return this.entries;
  }

  clear(): void {
    this.entries = [];
  }

  readonly middleware: MiddlewareHandler = async (c, next) => {
    const url = new URL(c.req.url);
    if (UNLOGGED.test(url.pathname) || c.req.method === 'OPTIONS') return next();

    const started = performance.now();
    const entry: LoggedRequest = {
      id: this.nextId++,
      at: this.clock.iso(),
      method: c.req.method,
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers: c.req.header(),
      body: null,
      status: null,
      durationMs: null,
      responseHeaders: {},
    };
    this.entries = [entry, ...this.entries.slice(0, KEPT - 1)];
    if (c.req.method !== 'GET' && c.req.method !== 'HEAD') entry.body = await readBody(c.req);

    await next();
    entry.status = c.res.status;
    entry.durationMs = Math.round(performance.now() - started);
    entry.responseHeaders = Object.fromEntries(c.res.headers);
  };
}

/** Reading the body here leaves it readable for the handlers, except for uploads, which are not read at all. */
async function readBody(request: {
  header(name: string): string | undefined;
  arrayBuffer(): Promise<ArrayBuffer>;
}): Promise<unknown> {
  const type = request.header('content-type') ?? '';
  if (!TEXT_TYPES.test(type)) return `(${type}, ${request.header('content-length') ?? '?'} bytes)`;
  const text = Buffer.from(await request.arrayBuffer()).toString();
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
