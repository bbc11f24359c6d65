import { mapCollectionsPath } from './collectionPaths';
import { WEB_ORIGIN } from './linkHosts';
import { buildDealRoute, buildSearchRouteFromAISearchParams, dealIdInPath, mapTabPath } from './linkRoutes';
import { mapRetailerPathnameToNativeRoute } from './retailerDeepLinkRoutes';
import { safeLinkRoute } from './routableHref';

const isRoot = (path: string) => path === '/' || path === '';

/** The rows that the app's own links and those of the web site have in common; null when none fits. */
export function mapLinkPath(path: string, search: string): string | null {
  const query = new URLSearchParams(search);
  if (isRoot(path) && query.has('dealHash')) return buildDealRoute('_', query);
  if (path.startsWith('/dp/')) {
    const id = dealIdInPath(path);
    return query.has('dealHash') ? buildDealRoute(id, query) : `/deal/${id}${search}`;
  }
  if (path === '/collections' || path.startsWith('/collections/')) return mapCollectionsPath(path, search);
  const page = mapTabPath(path, search) ?? mapRetailerPathnameToNativeRoute(path.replace(/\/$/, ''), search);
  if (page !== null) return page;
  return isRoot(path) && query.has('aisearch') ? buildSearchRouteFromAISearchParams(query) : null;
}

/** The app's route for an address of the web site; one that cannot be read comes back as it is. */
export function mapWebRouteToNative(link: string): string {
  if (!URL.canParse(link, WEB_ORIGIN)) return link;
  const { pathname, search } = new URL(link, WEB_ORIGIN);
  return safeLinkRoute(mapLinkPath(pathname, search) ?? pathname + search);
}
