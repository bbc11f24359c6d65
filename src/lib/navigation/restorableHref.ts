import { holdsSecret } from '@/lib/redactLink';

import { isOwnParam } from './routableHref';

/** Stands in for the app's own origin while a route is taken apart; nothing ever contacts it. */
const PRIVATE_ORIGIN = 'https://route.invalid';
const MAX_HREF_LENGTH = 4096;

const BLOCKED_PATHS = new Set([
  '/',
  '/change-password',
  '/delete-account',
  '/email-preference',
  '/forgot-password',
  '/reset-password',
  '/sign-in',
  '/sign-up',
  '/admin',
]);
const BLOCKED_PREFIXES = ['/admin/', '/revyl-', '/+not-found'];
const BLOCKED_SEGMENTS = ['(auth)', '(dev)', 'admin', '+not-found'];
const TRANSIENT_KEYS = ['fromnotification', 'initial', 'path', 'pop', 'screen', 'params', 'state'];

type RouteParams = Readonly<Record<string, string | readonly string[] | undefined>>;

/** The path of a route, or nothing when the text would lead anywhere but into the app. */
export function getPathname(href: string): string | undefined {
  if (!/^\/(?!\/)/.test(href) || /[\\\0]/.test(href) || href.length > MAX_HREF_LENGTH) return undefined;
  try {
    const url = new URL(href, PRIVATE_ORIGIN);
    return url.origin === PRIVATE_ORIGIN ? url.pathname : undefined;
  } catch {
    return undefined;
  }
}

export function isBlockedPath(path: string): boolean {
  return BLOCKED_PATHS.has(path) || BLOCKED_PREFIXES.some((prefix) => path.startsWith(prefix));
}

const isTransient = (pathname: string, key: string) =>
  TRANSIENT_KEYS.includes(key.toLowerCase()) && !isOwnParam(pathname, key);

/** The router gives the path decoded, where a "?" or "/" within a deal's id would end the id. */
function encodedPath(path: string, segments: readonly string[], params: RouteParams): string {
  if (!segments.some((segment) => segment.startsWith('['))) return path;
  const encoded = segments
    .filter((segment) => !segment.startsWith('('))
    .map((segment) =>
      segment.startsWith('[') ? encodeURIComponent(String(params[segment.slice(1, -1)] ?? '')) : segment,
    );
  return `/${encoded.join('/')}`;
}

/** The route that a later start may reopen, or null for one that must not be kept. */
export function buildRestorableHref(
  path: string,
  segments: readonly string[],
  params: RouteParams,
): string | null {
  const pathname = getPathname(encodedPath(path, segments, params));
  if (!pathname || isBlockedPath(pathname)) return null;
  if (segments.some((segment) => BLOCKED_SEGMENTS.includes(segment))) return null;
  if (segments[0] === '(profile)' && segments[1] === 'reset-password') return null;

  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) {
    const values = typeof value === 'string' ? [value] : (value ?? []);
    // The router gives what the path itself says, such as a deal's id, among the parameters.
    if (isTransient(pathname, key) || segments.includes(`[${key}]`)) continue;
    for (const text of values) query.append(key, text);
  }
  const href = query.size ? `${pathname}?${query}` : pathname;
  return href.length <= MAX_HREF_LENGTH && !holdsSecret(href) ? href : null;
}

/** A stored route without the parameters that belonged to the moment; nothing when it may not be reopened. */
export function readableHref(href: string): string | undefined {
  const pathname = getPathname(href);
  if (!pathname || isBlockedPath(pathname) || holdsSecret(href)) return undefined;
  const query = new URL(href, PRIVATE_ORIGIN).searchParams;
  for (const key of [...query.keys()]) {
    if (isTransient(pathname, key)) query.delete(key);
  }
  return query.size ? `${pathname}?${query}` : pathname;
}
