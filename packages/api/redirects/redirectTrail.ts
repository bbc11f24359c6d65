import type { RedirectHttpClient, RedirectResponse } from './httpClient';

const REDIRECT_STATUSES = [301, 302, 303, 307, 308];

/** One resolution's requests: each knows the cookies of those before it, and nobody else's. */
interface RedirectTrail {
  request: (url: string) => Promise<RedirectResponse>;
  /** Ends the last request. */
  abort: () => void;
}

/** Loaded on demand: few deals need it, and with its list of public suffixes it is large. */
async function createCookieJar() {
  const { CookieJar } = await import('tough-cookie');
  return new CookieJar();
}

export function startRedirectTrail(httpClient: RedirectHttpClient, userAgent: string): RedirectTrail {
  const pendingJar = createCookieJar();
  let controller = new AbortController();

  return {
    abort: () => controller.abort(),
    request: async (url) => {
      controller = new AbortController();
      const jar = await pendingJar;
      const cookie = jar.getCookieStringSync(url);
      const response = await httpClient(url, {
        method: 'GET',
        redirect: 'manual',
        credentials: 'omit',
        headers: { 'Cache-Control': 'no-cache', 'User-Agent': userAgent, ...(cookie && { Cookie: cookie }) },
        signal: controller.signal,
      });
      for (const received of splitCookies(response.headers.get('set-cookie'))) {
        jar.setCookieSync(received, url, { ignoreError: true });
      }
      return response;
    },
  };
}

/** HTTP clients join the cookies of a reply with commas. One within a date is not followed by a name. */
const splitCookies = (header: string | null) => header?.split(/,(?=\s*[^;,\s=]+=)/) ?? [];

/** Where the reply leads on, or null when it leads nowhere. */
export const redirectLocation = (response: RedirectResponse): string | null =>
  REDIRECT_STATUSES.includes(response.status) ? response.headers.get('location') || null : null;
