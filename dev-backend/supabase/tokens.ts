import { createHmac, timingSafeEqual } from 'node:crypto';

/** Tokens of this backend are worth nothing anywhere else. */
const SECRET = 'korvanta development backend';

const encode = (data: unknown) => Buffer.from(JSON.stringify(data)).toString('base64url');
const signatureOf = (text: string) => createHmac('sha256', SECRET).update(text).digest();

export interface Claims {
  sub: string;
  email: string;
  role: 'authenticated';
  session_id: string;
  /** Seconds since 1970, in real time: the app's own clock is not moved with the backend's. */
  exp: number;
  iat: number;
  [claim: string]: unknown;
}

export function signToken(claims: object): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${signatureOf(text).toString('base64url')}`;
}

/** The claims of a token that this backend signed and that has not ended; otherwise null. */
export function verifyToken(token: string): Claims | null {
  const [header, payload, signature] = token.split('.');
  if (!header || !payload || !signature) return null;
  const expected = signatureOf(`${header}.${payload}`);
  const given = Buffer.from(signature, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const claims = JSON.parse(Buffer.from(payload, 'base64url').toString()) as Claims;
  return claims.exp > Date.now() / 1000 ? claims : null;
}
