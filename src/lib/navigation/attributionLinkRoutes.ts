import { decodeDealhashIfNeeded } from '@korvanta/utils/deals/dealHash';

import { mapCollectionsRoute } from './collectionPaths';
import { KORVANTA_DOMAINS, WEB_ORIGIN } from './linkHosts';
import { TEST_RUNNER_PATHS } from './linkRoutes';
import { routableParams } from './routableHref';
import {
  getTypedInternalRoute,
  HOME_ROUTE,
  isInternalBackPath,
  type TypedInternalRoute,
} from './typedInternalRoutes';

/** The route of an attribution link's value: a path, an address of the web site, or a link of the app's scheme. */
export function getAppsFlyerDeepLinkRoute(value: string): TypedInternalRoute {
  let url: URL;
  try {
    url = new URL(value, WEB_ORIGIN);
  } catch {
    return HOME_ROUTE;
  }
  if (KORVANTA_DOMAINS.includes(url.hostname)) return mapAppsFlyerWebRoute(url);
  if (url.protocol !== 'korvanta:') return HOME_ROUTE;

  const path = (url.host ? `/${url.host}${url.pathname}` : url.pathname).replace(/\/+$/, '');
  if (TEST_RUNNER_PATHS.includes(path))
    return { pathname: path, params: Object.fromEntries(routableParams(path, url.searchParams)) };
  return mapAppsFlyerWebRoute(new URL(`${path || '/'}${url.search}`, WEB_ORIGIN));
}

export function mapAppsFlyerWebRoute(url: URL): TypedInternalRoute {
  const params: Record<string, string> = Object.fromEntries(routableParams(url.pathname, url.searchParams));
  if (params.backPath && !isInternalBackPath(params.backPath)) delete params.backPath;

  const isRoot = url.pathname === '/' || url.pathname === '';
  if (isRoot && params.dealHash !== undefined) return params.dealHash ? dealRoute('_', params) : HOME_ROUTE;
  if (url.pathname.startsWith('/dp/')) {
    const asin = url.pathname.split('/')[2];
    return asin ? dealRoute(asin, params) : HOME_ROUTE;
  }
  if (url.pathname.startsWith('/collections/')) {
    const collection = mapCollectionsRoute(url.pathname, new URLSearchParams(params).toString());
    return getTypedInternalRoute(collection.pathname, Object.fromEntries(collection.params)) ?? HOME_ROUTE;
  }
  return getTypedInternalRoute(url.pathname, params) ?? HOME_ROUTE;
}

function dealRoute(asin: string, params: Record<string, string>): TypedInternalRoute {
  const route = { from: 'deep_link', ...params, asin };
  if (params.dealHash === undefined) return { pathname: '/deal/[asin]', params: route };
  return {
    pathname: '/deal/[asin]',
    params: { ...route, dealHash: decodeDealhashIfNeeded(params.dealHash) },
  };
}

const REFERRAL_CODE = /^[A-Za-z0-9_-]{1,64}$/;
const REFERRAL_KEYS = ['referid', 'deep_link_sub1'] as const;

/** The code of the friend who sent the link, from the attribution data or from the link in it. */
export function extractReferralCode(
  data: Readonly<Record<string, unknown>> | null | undefined,
): string | null {
  if (!data) return null;
  const { link } = data;
  const query = typeof link === 'string' && URL.canParse(link) ? new URL(link).searchParams : null;
  for (const read of [(key: string) => data[key], (key: string) => query?.get(key)]) {
    for (const key of REFERRAL_KEYS) {
      const value = read(key);
      const code = typeof value === 'string' ? value.trim() : '';
      if (REFERRAL_CODE.test(code)) return code;
    }
  }
  return null;
}
