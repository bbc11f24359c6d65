import {
  BEST_BUY_APP_LINK_HOSTS,
  BEST_BUY_TRACKING_HOPS,
  BEST_BUY_TRACKING_HOST,
  BEST_BUY_WEB_HOSTS,
} from '@korvanta/constants/retailerTrackingHosts';
import { WEB_HOST } from '@korvanta/constants/serviceAddresses';
import { errorText } from '@korvanta/utils/errorText';
import { isHostOf } from '@korvanta/utils/webAddress';

import { fetchBestBuyRedirect, type RedirectHttpClient } from './httpClient';
import { redirectLocation, startRedirectTrail } from './redirectTrail';
import { createTimeLimit } from './timeLimit';

export const BESTBUY_IOS_USER_AGENT =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 18_6 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.6 Mobile/15E148 Safari/604.1';
export const BESTBUY_ANDROID_USER_AGENT =
  'Mozilla/5.0 (Linux; Android 10; K) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Mobile Safari/537.36';

const MAX_REQUESTS = 10;
const DEADLINE_MS = 10_000;

/** Where a tracked link leads. */
export interface BestBuyDestination {
  /** The product page with its click id. */
  webUrl: string;
  /** Opens Best Buy's app on that page; only when the chain ended on such a link. */
  appUrl?: string;
}

/** The browser can go on from `resumeUrl`, the last tracking address that was requested. */
export class BestBuyRedirectError extends Error {
  constructor(
    message: string,
    readonly resumeUrl: string,
  ) {
    super(message);
    this.name = 'BestBuyRedirectError';
  }
}

function parseSecureUrl(address: string): URL {
  const url = new URL(address);
  if (url.protocol !== 'https:' || url.username || url.password || url.port) {
    throw new Error('Invalid Best Buy redirect URL');
  }
  return url;
}

function isTrackedPage(url: URL): boolean {
  return (
    BEST_BUY_WEB_HOSTS.includes(url.hostname) &&
    /^\/product\/.|^\/site\/.+\.p$/.test(url.pathname) &&
    Boolean(url.searchParams.get('irclickid'))
  );
}

/** Accepts a tracked product page, or an app link whose attribution agrees with the page that it names. */
export function parseBestBuyDestination(address: string): BestBuyDestination {
  const url = parseSecureUrl(address);
  const isAppLink = BEST_BUY_APP_LINK_HOSTS.includes(url.hostname);
  const webUrl = isAppLink ? (url.searchParams.get('$deeplink_path') ?? '') : address;
  const page = parseSecureUrl(webUrl);
  if (!isTrackedPage(page)) throw new Error('Missing tracked Best Buy product destination');
  if (!isAppLink) return { webUrl };

  const { searchParams, pathname } = url;
  const isAttributed =
    searchParams.get('$3p') === 'a_impact_radius' &&
    searchParams.get('~click_id') === page.searchParams.get('irclickid') &&
    Boolean(searchParams.get('~secondary_publisher')) &&
    searchParams.get('$web_only') !== 'true' &&
    !pathname.startsWith('/e/');
  if (!isAttributed) throw new Error('Invalid Best Buy Branch attribution');
  return { appUrl: address, webUrl };
}

const isDestinationHost = (host: string) =>
  BEST_BUY_APP_LINK_HOSTS.includes(host) || BEST_BUY_WEB_HOSTS.includes(host);

const isTrustedStart = (host: string) => isHostOf(WEB_HOST, host) || host === BEST_BUY_TRACKING_HOST;
const isTrustedHop = (host: string) => isTrustedStart(host) || BEST_BUY_TRACKING_HOPS.includes(host);

/**
 * Follows a tracked link to its product page without ever requesting that page. A link that must not be
 * followed at all fails with a plain error, everything later with a `BestBuyRedirectError`.
 */
export const createBestBuyRedirectResolver =
  (httpClient: RedirectHttpClient) =>
  async (href: string, platform: 'ios' | 'android' = 'ios'): Promise<BestBuyDestination> => {
    if (!isTrustedStart(parseSecureUrl(href).hostname)) {
      throw new Error('Untrusted Best Buy tracking origin');
    }
    const trail = startRedirectTrail(
      httpClient,
      platform === 'android' ? BESTBUY_ANDROID_USER_AGENT : BESTBUY_IOS_USER_AGENT,
    );
    const limit = createTimeLimit('Best Buy tracking resolution timed out', trail.abort);
    limit.set('deadline', DEADLINE_MS);
    let resumeUrl = href;

    try {
      let current = href;
      for (let count = 0; count < MAX_REQUESTS; count += 1) {
        if (!isTrustedHop(parseSecureUrl(current).hostname)) {
          throw new Error('Untrusted Best Buy tracking redirect');
        }
        resumeUrl = current;
        const response = await limit.race(trail.request(current));
        trail.abort();
        const location = redirectLocation(response);
        if (!location) throw new Error('Best Buy tracking did not return a redirect');

        const next = parseSecureUrl(new URL(location, current).href);
        if (isDestinationHost(next.hostname)) {
          return parseBestBuyDestination(location.startsWith('https://') ? location : next.href);
        }
        current = next.href;
      }
      throw new Error('Best Buy tracking exceeded the redirect limit');
    } catch (error) {
      const message = errorText(error, '');
      throw new BestBuyRedirectError(message || 'Best Buy resolution failed', resumeUrl);
    } finally {
      limit.clear();
      trail.abort();
    }
  };

export const resolveBestBuyRedirect = createBestBuyRedirectResolver(fetchBestBuyRedirect);
