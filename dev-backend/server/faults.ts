import type { HttpBindings } from '@hono/node-server';
import type { Context, MiddlewareHandler } from 'hono';

import { changeJson } from './changeJson';

/** What goes wrong with the calls that match; made on the control page or through its API. */
export interface Fault {
  id: number;
  /** A piece of the path, or a pattern with `*` for any text: "/rest/deals*". */
  path: string;
  method?: string;
  /** How many calls are still hit; absent means every call until the fault is removed. */
  times?: number;
  delayMs?: number;
  /** Answer with this status in place of the real answer. */
  status?: number;
  /** Body of that answer. */
  body?: unknown;
  /** Cut the connection without an answer. */
  drop?: boolean;
  /** Do the work, then cut the connection. */
  loseAnswer?: boolean;
  /** Let the real answer through, but in another currency. */
  wrongCurrency?: boolean;
}

export class Faults {
  private faults: Fault[] = [];
  private nextId = 1;

  /** Takes the primary REST address down; the fallback address keeps working. */
  primaryDown = false;

  list(): Fault[] {
    return this.faults;
  }

  add(fault: Omit<Fault, 'id'>): Fault {
    const added = { ...fault, id: this.nextId++ };
    this.faults.push(added);
    return added;
  }

  remove(id: number): void {
    this.faults = this.faults.filter((fault) => fault.id !== id);
  }

  clear(): void {
    this.faults = [];
    this.primaryDown = false;
  }

  private take(method: string, path: string): Fault | undefined {
    const fault = this.faults.find(
      (candidate) =>
        (!candidate.method || candidate.method.toUpperCase() === method) && matches(candidate.path, path),
    );
    if (fault?.times !== undefined && --fault.times <= 0) this.remove(fault.id);
    return fault;
  }

  readonly middleware: MiddlewareHandler = async (c, next) => {
    const path = c.req.path;
    if (path.startsWith('/control') || c.req.method === 'OPTIONS') return next();
    if (this.primaryDown && path.startsWith('/rest/')) return cutConnection(c);

    const fault = this.take(c.req.method, path);
    if (!fault) return next();
    if (fault.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
    if (fault.drop) return cutConnection(c);
    if (fault.status) {
      return c.json(fault.body ?? { error: 'failure asked for on the control page' }, fault.status as 500);
    }
    await next();
    if (fault.loseAnswer) c.res = cutConnection(c);
    if (fault.wrongCurrency) await changeJson(c, otherCurrency);
  };
}

function matches(pattern: string, path: string): boolean {
  if (!pattern.includes('*')) return path.includes(pattern);
  const source = pattern
    .split('*')
    .map((piece) => piece.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
    .join('.*');
  return new RegExp(`^${source}$`).test(path);
}

/** The caller sees a network failure. Without a socket (requests made in-process) it is a 503. */
function cutConnection(c: Context): Response {
  const socket = (c.env as Partial<HttpBindings> | undefined)?.incoming?.socket;
  socket?.destroy();
  return c.json({ error: 'service is down' }, 503);
}

const otherCurrency = (text: string): string =>
  text.replace(/"currency":"(\w+)"/g, (_, currency: string) =>
    currency === 'USD' ? '"currency":"EUR"' : '"currency":"USD"',
  );
