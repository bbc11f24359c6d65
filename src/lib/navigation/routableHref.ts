import { embeddedSlug } from '@/lib/market-boards/links';

import { withoutForeignBackPath } from './typedInternalRoutes';

/** The router takes these for its own orders, and blanks the app over a value that it has not written. */
const ROUTER_PARAMS = ['state', 'screen', 'params', 'initial', 'path', 'pop'];

/** Whether a screen has a parameter of its own under one of the router's names. */
export const isOwnParam = (pathname: string, name: string): boolean =>
  name === 'path' && pathname.replace(/\/$/, '') === '/fashion/browse';

/** The router also looks names up in plain records, where it finds "toString". */
const isUnroutable = (pathname: string, name: string) =>
  (ROUTER_PARAMS.includes(name) && !isOwnParam(pathname, name)) || name in Object.prototype;

/** More often than the router decodes a parameter on its way to a screen. */
const DECODINGS = 3;

/** A link may name a collection, but not bring its record: a stranger could have filled it in. */
function collectionAlone(value: string): string {
  for (let text = value, left = DECODINGS; left >= 0; left--) {
    const slug = embeddedSlug(text.trim());
    if (slug) return collectionAlone(slug);
    try {
      text = decodeURIComponent(text);
    } catch {
      break;
    }
  }
  return value;
}

function cleanValue(name: string, value: string): string {
  if (name === 'backPath') return routableHref(value);
  return name === 'collection' ? collectionAlone(value) : value;
}

/** The parameters that the router can bear and the app can trust, also within the address that "back" leads to. */
export function routableParams(pathname: string, params: Iterable<[string, string]>): [string, string][] {
  return [...params]
    .filter(([name]) => !isUnroutable(pathname, name))
    .map(([name, value]) => [name, cleanValue(name, value)]);
}

/** An address that the router can open, and that stays in the app. One that needs no change keeps its spelling. */
export function routableHref(href: string): string {
  const [, start = '', search = '', fragment = ''] = /^([^?#]*)(\?[^#]*)?(.*)$/s.exec(href) ?? [];
  // To a browser a backslash is a slash, and a tab or a line break is nothing.
  const pathname = /^[/\\]/.test(start) ? start.replace(/^[/\\\s]+/, '/').replace(/[/\\]+/g, '/') : start;
  const given = new URLSearchParams(search);
  const query = new URLSearchParams(routableParams(pathname, given)).toString();
  return pathname + (query === given.toString() ? search : query && `?${query}`) + fragment;
}

/** The last step of every mapping of a link from outside. */
export const safeLinkRoute = (href: string): string => withoutForeignBackPath(routableHref(href));
