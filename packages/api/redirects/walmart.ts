import { WALMART_TRACKING_HOST, WALMART_WEB_DOMAIN } from '@korvanta/constants/retailerTrackingHosts';
import { WEB_HOST } from '@korvanta/constants/serviceAddresses';
import { parseUrl } from '@korvanta/utils/deals/retailerIdentity';
import { isHostOf } from '@korvanta/utils/webAddress';

import { fetchWalmartRedirect, type RedirectHttpClient, type RedirectResponse } from './httpClient';
import { redirectLocation, startRedirectTrail } from './redirectTrail';
import { createTimeLimit } from './timeLimit';

const USER_AGENT = 'Korvanta-iOS/1.0';
const MAX_REDIRECTS = 10;
const DEADLINE_MS = 10_000;
const IDLE_LIMIT_MS = 8000;

/** The parsed address of a Walmart page that carries a click id; fails on any other. */
export function parseTrackedWalmartDestination(address: string): URL {
  const url = parseUrl(address);
  const isTracked =
    url?.protocol === 'https:' &&
    isHostOf(WALMART_WEB_DOMAIN, url.hostname) &&
    [...url.searchParams].some(([name, value]) => name.toLowerCase() === 'clickid' && value !== '');
  if (!url || !isTracked) throw new Error('Impact returned an invalid Walmart destination');
  return url;
}

function isTrackedDestination(address: string): boolean {
  try {
    return Boolean(parseTrackedWalmartDestination(address));
  } catch {
    return false;
  }
}

/** Follows a link over any https host to the tracked Walmart page. The start is the caller's to check. */
export const createWalmartRedirectResolver =
  (httpClient: RedirectHttpClient) =>
  async (href: string): Promise<string> => {
    const trail = startRedirectTrail(httpClient, USER_AGENT);
    const limit = createTimeLimit('Impact tracking request timed out', trail.abort);
    const noteProgress = () => limit.set('idle', IDLE_LIMIT_MS);
    limit.set('deadline', DEADLINE_MS);

    const readToEnd = async ({ body }: RedirectResponse) => {
      const reader = body?.getReader();
      if (!reader) return;
      while (!(await limit.race(reader.read())).done) noteProgress();
      reader.releaseLock();
    };

    try {
      let current = href;
      for (let redirects = 0; ; redirects += 1) {
        noteProgress();
        const response = await limit.race(trail.request(current));
        noteProgress();
        const location = redirectLocation(response);
        if (!location) {
          await readToEnd(response);
          const destination = response.url || current;
          parseTrackedWalmartDestination(destination);
          return destination;
        }
        if (redirects === MAX_REDIRECTS) throw new Error('Impact exceeded the redirect limit');
        const next = new URL(location, current);
        if (next.protocol !== 'https:') throw new Error('Impact returned a non-HTTPS redirect');
        trail.abort();
        if (isTrackedDestination(next.href)) return next.href;
        current = next.href;
      }
    } finally {
      limit.clear();
      trail.abort();
    }
  };

const resolveTrackedLink = createWalmartRedirectResolver(fetchWalmartRedirect);

/** Follows a tracked link of ours to the Walmart page that it leads to. */
export async function resolveWalmartRedirect(href: string): Promise<string> {
  const url = parseUrl(href);
  const isTrusted =
    url?.protocol === 'https:' &&
    (isHostOf(WEB_HOST, url.hostname) || url.hostname === WALMART_TRACKING_HOST);
  if (!isTrusted) throw new Error('Refusing to resolve an untrusted Impact tracking URL');
  return resolveTrackedLink(href);
}
