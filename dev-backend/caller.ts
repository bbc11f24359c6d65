import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';

import { DEFAULT_MARKET, MARKETS, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

import type { Backend } from './backend';
import { moneyOf } from './catalog/money';

export const refuse = (status: 400 | 401 | 403 | 404 | 409 | 422 | 429, error: string): never => {
  throw new HTTPException(status, { res: Response.json({ error }, { status }) });
};

/** The market that a request names; the US when it names none. */
export function marketOf(c: Context): Market {
  const code = c.req.header('x-marketplace') ?? DEFAULT_MARKET;
  return MARKETS.find((market) => market === code) ?? refuse(400, `market not served: ${code}`);
}

/** The first language that the phone or browser asks for, if the product speaks it. */
export const languageOf = (c: Context): 'en' | 'es' | 'de' =>
  (/^(es|de)\b/.exec(c.req.header('accept-language') ?? '')?.[1] ?? 'en') as 'en' | 'es' | 'de';

/**
 * An answer of the catalog. Outside the US it says which market it is for: a record beside its own fields, a
 * list in an envelope.
 */
export function catalogAnswer(c: Context, data: unknown): Response {
  const market = marketOf(c);
  const money = moneyOf(market);
  if (isRecord(data)) return c.json({ ...data, ...money });
  return c.json(market === DEFAULT_MARKET ? data : { data, ...money });
}

/** The signed-in shopper, proven by the token; null for a guest. A token that is no good is refused. */
export function userIdOf(c: Context, { accounts }: Backend): string | null {
  const authorization = c.req.header('authorization');
  if (!authorization) return null;
  const claims = accounts.check(authorization) ?? refuse(401, 'invalid or expired token');
  const named = c.req.header('x-user-id');
  if (named && named !== claims.sub) refuse(403, 'the token belongs to another user');
  return claims.sub;
}

export const requireUserId = (c: Context, backend: Backend): string =>
  userIdOf(c, backend) ?? refuse(401, 'sign in first');

/** Whom history and impressions belong to: the shopper, or a guest's device. */
export function principalOf(c: Context, backend: Backend): string | null {
  const userId = userIdOf(c, backend);
  if (userId) return userId;
  return c.req.header('x-user-id')
    ? refuse(401, 'a token is missing')
    : (c.req.header('x-anonymous-id') ?? null);
}
