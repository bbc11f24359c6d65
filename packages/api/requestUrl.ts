import type { ApiRequestContext } from './types';

/** Milliseconds with a fraction. Only the difference of two readings means anything. */
export const monotonicNow: () => number =
  typeof performance === 'object' && typeof performance.now === 'function'
    ? () => performance.now()
    : () => Date.now();

export interface ParsedRequestUrl {
  origin: string;
  pathname: string;
  /** "?" and the query, or nothing. */
  search: string;
  searchParams: Pick<URLSearchParams, 'get' | 'has'>;
}

const CACHE_SIZE = 64;
const parsed = new Map<string, ParsedRequestUrl>();

/** Every handler of an attempt asks about the same address, so the last 64 are kept. */
export function parseRequestUrl(url: string): ParsedRequestUrl {
  const known = parsed.get(url);
  if (known) return known;
  const { protocol, host, pathname, search, searchParams } = new URL(url);
  const record = { origin: `${protocol}//${host}`, pathname, search, searchParams };
  if (parsed.size >= CACHE_SIZE) parsed.delete(parsed.keys().next().value!);
  parsed.set(url, record);
  return record;
}

/** The path as the endpoints name it: without the path that the base URL may have. */
export function requestPath({ url, baseUrl = '' }: Pick<ApiRequestContext, 'url' | 'baseUrl'>): string {
  const basePath = baseUrl.replace(/^\w+:\/\/[^/]*/, '');
  return parseRequestUrl(url).pathname.slice(basePath.length);
}
