import {
  communityPostIdFromPath,
  communityPostPath,
  communityUserIdFromPath,
  communityUserPath,
} from '@korvanta/community-post-links';

import { mapCollectionsPath } from './collectionPaths';
import {
  buildDealRoute,
  buildSearchRouteFromAISearchParams,
  dealIdInPath,
  mapTabPath,
  TEST_RUNNER_PATHS,
} from './linkRoutes';
import { parseKorvantaSchemeUrl } from './retailerDeepLinkRoutes';
import { safeLinkRoute } from './routableHref';
import { HOME_ROUTE } from './typedInternalRoutes';

/** The first screen for the link that started the app; the home tab when nothing fits. Never fails. */
export function parseDeepLinkToRoute(url: string): string {
  try {
    const { pathname, search } = url.startsWith('korvanta:') ? parseKorvantaSchemeUrl(url) : new URL(url);
    return safeLinkRoute(routeFor(pathname, search));
  } catch {
    return HOME_ROUTE.pathname;
  }
}

function routeFor(path: string, search: string): string {
  const query = new URLSearchParams(search);
  if (path === '/' || path === '') {
    if (query.has('aisearch')) return buildSearchRouteFromAISearchParams(query);
    return query.has('dealHash') ? buildDealRoute('_', query) : HOME_ROUTE.pathname;
  }
  if (path === '/collections' || path.startsWith('/collections/')) return mapCollectionsPath(path, search);
  if (path.startsWith('/dp/') || path.startsWith('/deal/')) return buildDealRoute(dealIdInPath(path), query);

  const post = communityPostIdFromPath(path);
  if (post !== null) return communityPostPath(post);
  const member = communityUserIdFromPath(path);
  if (member !== null) return communityUserPath(member);

  const plain = path.replace(/\/$/, '');
  if (TEST_RUNNER_PATHS.includes(plain)) return plain + search;
  return mapTabPath(path, search) ?? HOME_ROUTE.pathname;
}
