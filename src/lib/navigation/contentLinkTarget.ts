import { parseAddress } from '@korvanta/utils/webAddress';

import { WEB_ORIGIN } from './linkHosts';
import { mapLinkPath } from './mapWebRouteToNative';
import { safeLinkRoute } from './routableHref';

/** A full address stays as written. One without a host leads into the app where that has the page, else to the web site. */
export function contentLinkTarget(link: string): { route: string } | { url: string } {
  const url = /^[a-z][a-z\d+.-]*:/i.test(link) ? null : parseAddress(link, WEB_ORIGIN);
  if (!url) return { url: link };
  const route = url.origin === WEB_ORIGIN && !link.startsWith('#') && mapLinkPath(url.pathname, url.search);
  return route ? { route: safeLinkRoute(route) } : { url: url.href };
}
