import { parseAddress } from '@korvanta/utils/webAddress';

import { WEB_SITE_HOSTS } from './claimedHosts';
import { hasScreen } from './hasScreen';
import { WEB_ORIGIN } from './linkHosts';
import { mapLinkPath } from './mapWebRouteToNative';
import { safeLinkRoute } from './routableHref';
import { getTypedInternalRoute, isTabRoute } from './typedInternalRoutes';

/** Only a page of our own outside the tabs: one within them does not open from a screen that lies over them. */
function pageOutsideTabs({ pathname, search, searchParams }: URL): string | null {
  const route = getTypedInternalRoute(pathname, Object.fromEntries(searchParams));
  return route && route.pathname !== '/' && !isTabRoute(route) ? pathname + search : null;
}

/** A full address stays as written. One without a host leads into the app where that has the page, else to the web site. */
export function contentLinkTarget(link: string): { route: string } | { url: string } {
  const url = /^[a-z][a-z\d+.-]*:/i.test(link) ? null : parseAddress(link, WEB_ORIGIN);
  if (!url) return { url: link };
  const isOwn = url.origin === WEB_ORIGIN && !link.startsWith('#');
  const route = isOwn && (mapLinkPath(url.pathname, url.search) ?? pageOutsideTabs(url));
  return route ? { route: safeLinkRoute(route) } : { url: url.href };
}

/** Whether a link leads to a page that only our web site has. A phone gives it to the app, which finds nothing. */
export function isOnlyOnWeb(link: string): boolean {
  const url = parseAddress(link);
  return (
    !!url &&
    WEB_SITE_HOSTS.includes(url.hostname) &&
    !mapLinkPath(url.pathname, url.search) &&
    !hasScreen(url.pathname)
  );
}
