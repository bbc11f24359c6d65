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
const BLOCKED_SEGMENTS = ['(auth)', '(dev)', 'admin'];
const SENSITIVE_KEYS = ['access_token', 'refresh_token', 'password', 'otp', 'token'];
const TRANSIENT_KEYS = ['fromnotification', 'initial', 'path', 'pop', 'screen', 'params', 'state'];

export type RouteParams = Readonly<Record<string, string | readonly string[] | undefined>>;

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

const isSensitive = (key: string) => SENSITIVE_KEYS.includes(key.toLowerCase());

/** The router hands a link's fragment on as one parameter named "#", with whatever a sign-in link put there. */
function holdsSecret(key: string, value: string): boolean {
  if (isSensitive(key)) return true;
  return key === '#' && [...new URLSearchParams(value.replace(/^#?\??/, '')).keys()].some(isSensitive);
}

/** The route that a later start may reopen, or null for one that must not be kept. */
export function buildRestorableHref(
  path: string,
  segments: readonly string[],
  params: RouteParams,
): string | null {
  const pathname = getPathname(path);
  if (!pathname || isBlockedPath(pathname)) return null;
  if (segments.some((segment) => BLOCKED_SEGMENTS.includes(segment))) return null;
  if (segments[0] === '(profile)' && segments[1] === 'reset-password') return null;

  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) {
    const values = typeof value === 'string' ? [value] : (value ?? []);
    if (values.length ? values.some((text) => holdsSecret(key, text)) : isSensitive(key)) return null;
    // The router gives what the path itself says, such as a deal's id, among the parameters.
    if (TRANSIENT_KEYS.includes(key.toLowerCase()) || segments.includes(`[${key}]`)) continue;
    for (const text of values) query.append(key, text);
  }
  const href = query.size ? `${pathname}?${query}` : pathname;
  return href.length <= MAX_HREF_LENGTH ? href : null;
}

/** A stored route without the parameters that belonged to the moment; nothing when it may not be reopened. */
export function readableHref(href: string): string | undefined {
  const pathname = getPathname(href);
  if (!pathname || isBlockedPath(pathname)) return undefined;
  const query = new URL(href, PRIVATE_ORIGIN).searchParams;
  for (const key of [...query.keys()]) {
    if (TRANSIENT_KEYS.includes(key.toLowerCase())) query.delete(key);
  }
  return query.size ? `${pathname}?${query}` : pathname;
}
