import { isPlainRecord } from './records';
import type { HeaderMap } from './types';

const REDACTED = '[redacted]';

const SENSITIVE_HEADERS = new Set([
  'authorization',
  'cookie',
  'set-cookie',
  'x-api-key',
  'x-auth-token',
  'x-ingest-token',
]);

const SENSITIVE_BODY_KEYS = new Set([
  'password',
  'passwd',
  'secret',
  'token',
  'accesstoken',
  'refreshtoken',
  'idtoken',
  'sessiontoken',
  'apikey',
  'apisecret',
  'clientsecret',
  'privatekey',
  'authorization',
  'auth',
  'credential',
  'credentials',
  'session',
]);

const SENSITIVE_QUERY_KEY =
  /token|secret|password|passwd|apikey|credential|session|signature|privatekey|authorization|auth(?!or)/;

const isSensitiveHeader = (name: string) => SENSITIVE_HEADERS.has(name.toLowerCase());
const withoutSeparators = (key: string) => key.toLowerCase().replace(/[-_]/g, '');

function isSensitiveQueryKey(key: string): boolean {
  let name = key;
  try {
    name = decodeURIComponent(key);
  } catch {
    // A name that cannot be decoded is tested as written.
  }
  return SENSITIVE_QUERY_KEY.test(withoutSeparators(name));
}

/** Hides the values of headers that carry credentials. Gives back the same map when there are none. */
export function redactHeaders<T extends HeaderMap | undefined>(headers: T): T {
  if (!headers || !Object.keys(headers).some(isSensitiveHeader)) return headers;
  return Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [name, isSensitiveHeader(name) ? REDACTED : value]),
  ) as T;
}

/** Hides the values of query keys that carry credentials, in a path or a whole address. */
export function redactQuery(text: string): string {
  const start = text.indexOf('?') + 1;
  if (start === 0) return text;
  const query = text
    .slice(start)
    .split('&')
    .map((piece) => {
      const end = piece.indexOf('=');
      const key = piece.slice(0, end);
      return end >= 0 && isSensitiveQueryKey(key) ? `${key}=${REDACTED}` : piece;
    });
  return text.slice(0, start) + query.join('&');
}

/** As `redactQuery`, for parameters that are not yet text. */
export function redactParams(params: Readonly<Record<string, unknown>> | undefined): unknown {
  return (
    params &&
    Object.fromEntries(
      Object.entries(params).map(([key, value]) => [
        key,
        isSensitiveQueryKey(key) ? REDACTED : redactBody(value),
      ]),
    )
  );
}

const MAX_DEPTH = 6;

/** A copy of a body without the values of keys that carry credentials, six levels deep. */
export function redactBody(value: unknown): unknown {
  const met = new Set<object>();
  const walk = (part: unknown, depth: number): unknown => {
    if (typeof part !== 'object' || part === null) return part;
    if (depth >= MAX_DEPTH || met.has(part)) return REDACTED;
    met.add(part);
    if (Array.isArray(part)) return part.map((element) => walk(element, depth + 1));
    if (!isPlainRecord(part)) return {};
    return Object.fromEntries(
      Object.entries(part).map(([key, entry]) => [
        key,
        SENSITIVE_BODY_KEYS.has(withoutSeparators(key)) ? REDACTED : walk(entry, depth + 1),
      ]),
    );
  };
  return walk(value, 0);
}

/** The client's HTTP failures quote the reply's body after " - "; this drops the quote. */
export function stripErrorBodyExcerpt<T extends string | null | undefined>(message: T): T {
  const end = message && /^HTTP \d{3}: .*? - /.exec(message);
  return end ? (end[0].slice(0, -3) as T) : message;
}
