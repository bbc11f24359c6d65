import { POSTHOG_API_KEY } from './accounts';
import { pageOrigin } from './environment';
import { getEnv } from './getEnv';

/**
 * One address that stands in for every service whose own address is not set. In the browser that is where
 * the page came from, since the development backend serves both; a phone or a separate dev server names it.
 */
export const SERVICES_ORIGIN = getEnv(
  ['NEXT_PUBLIC_SERVICES_ORIGIN'],
  pageOrigin ?? 'http://localhost:4400',
).replace(/\/+$/, '');

/** The named targets of the deal backend, any of which the app can be pointed at. */
export const API_GATEWAY_URL = getEnv(['NEXT_PUBLIC_API_GATEWAY_URL'], `${SERVICES_ORIGIN}/rest`);
export const STAGING_VANDRELL_URL = getEnv(
  ['NEXT_PUBLIC_STAGING_VANDRELL_URL'],
  `${SERVICES_ORIGIN}/rest-fallback`,
);
export const NEWEST_VANDRELL_URL = getEnv(
  ['NEXT_PUBLIC_NEWEST_VANDRELL_URL'],
  `${SERVICES_ORIGIN}/rest-newest`,
);
export const BLUE_VANDRELL_URL = getEnv(['NEXT_PUBLIC_BLUE_VANDRELL_URL'], `${SERVICES_ORIGIN}/rest-blue`);
export const GREEN_VANDRELL_URL = getEnv(['NEXT_PUBLIC_GREEN_VANDRELL_URL'], `${SERVICES_ORIGIN}/rest-green`);

/** Address of the preview backend of a pull request, with `{number}` in place of its number. */
export const PREVIEW_BACKEND_URL_TEMPLATE = getEnv(
  ['NEXT_PUBLIC_PREVIEW_BACKEND_URL_TEMPLATE'],
  `${SERVICES_ORIGIN}/rest-pr-{number}`,
);

export const API_BASE_URL = getEnv(['NEXT_PUBLIC_API_URL', 'API_URL'], API_GATEWAY_URL);
export const DEALS_API_BASE_URL = getEnv(['NEXT_PUBLIC_DEALS_URL'], API_GATEWAY_URL);
export const WEB_API_BASE_URL = getEnv(['NEXT_PUBLIC_WEB_URL', 'WEB_URL'], `${SERVICES_ORIGIN}/web`);
export const SUPABASE_URL = getEnv(['NEXT_PUBLIC_SUPABASE_URL'], `${SERVICES_ORIGIN}/supabase`);

/** Where pictures and videos of the product itself come from. */
export const MEDIA_BASE_URL = getEnv(['NEXT_PUBLIC_MEDIA_URL'], `${SERVICES_ORIGIN}/media`);

/** Product analytics and feature flags. An account without an address of our own is at the service's usual one. */
export const POSTHOG_HOST = getEnv(
  ['NEXT_PUBLIC_POSTHOG_HOST'],
  POSTHOG_API_KEY ? 'https://us.i.posthog.com' : `${SERVICES_ORIGIN}/analytics`,
);

/** The commission-link service. */
export const BRIMFEN_BASE_URL = getEnv(['NEXT_PUBLIC_BRIMFEN_BASE_URL', 'BRIMFEN_BASE_URL'], '');
export const BRIMFEN_API_URL = getEnv(
  ['NEXT_PUBLIC_BRIMFEN_API_URL', 'BRIMFEN_API_URL'],
  `${SERVICES_ORIGIN}/brimfen`,
);

/** The product's public web host, as it stands in links that people share and follow. */
export const WEB_HOST = getEnv(['NEXT_PUBLIC_WEB_HOST'], 'korvanta.example');
export const CA_WEB_URL = getEnv(['NEXT_PUBLIC_CA_WEB_URL'], `https://ca.${WEB_HOST}`);

/** The product's own host for attribution links, and the one that the attribution service gave it. */
export const ATTRIBUTION_LINK_HOST = getEnv(['NEXT_PUBLIC_ATTRIBUTION_LINK_HOST'], `link.${WEB_HOST}`);
export const ATTRIBUTION_SERVICE_LINK_HOST = getEnv(
  ['NEXT_PUBLIC_ATTRIBUTION_SERVICE_LINK_HOST'],
  'korvanta.onelink.example',
);

/** The host that shoppers see while they sign in with another service's account. */
export const AUTH_BASE_URL = getEnv(['NEXT_PUBLIC_AUTH_URL'], SUPABASE_URL);

/** Web console of crash reporting, for links to a shopper's reports. */
export const SENTRY_WEB_URL = getEnv(['NEXT_PUBLIC_SENTRY_WEB_URL'], 'https://sentry.io');

export const APP_STORE_URL = `https://${ATTRIBUTION_LINK_HOST}/lCIv/webButtonIOS`;
export const GOOGLE_PLAY_URL = `https://${ATTRIBUTION_LINK_HOST}/lCIv/buttonAND`;

/** `path` resolved against `base` as a browser would do it. */
export const buildUrl = (path: string, base: string = API_BASE_URL): string => new URL(path, base).toString();
