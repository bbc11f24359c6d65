import { getEnv } from './getEnv';

const hosts = (text: string): readonly string[] => text.split(',').map((host) => host.trim());

/** Where the links of Best Buy's creator programme start. */
export const BEST_BUY_TRACKING_HOST = getEnv(
  ['NEXT_PUBLIC_BEST_BUY_TRACKING_HOST'],
  'bestbuycreators.7tiv.net',
);
/** Hosts of the affiliate network that these links pass on their way. */
export const BEST_BUY_TRACKING_HOPS = hosts(
  getEnv(['NEXT_PUBLIC_BEST_BUY_TRACKING_HOPS'], 'bestbuy.7tiv.net,www.ojrq.net'),
);
/** Links on these hosts open Best Buy's app. */
export const BEST_BUY_APP_LINK_HOSTS = hosts(
  getEnv(['NEXT_PUBLIC_BEST_BUY_APP_LINK_HOSTS'], 'bestbuy.app.link,bestbuy-alternate.app.link'),
);
export const BEST_BUY_WEB_HOSTS: readonly string[] = ['bestbuy.com', 'www.bestbuy.com'];

/** Where Walmart's affiliate links start. */
export const WALMART_TRACKING_HOST = getEnv(['NEXT_PUBLIC_WALMART_TRACKING_HOST'], 'goto.walmart.com');
export const WALMART_WEB_DOMAIN = 'walmart.com';

/** The product's accounts in the two programmes. */
export const BEST_BUY_TRACKING_BASE = getEnv(
  ['NEXT_PUBLIC_BEST_BUY_TRACKING_BASE'],
  `https://${BEST_BUY_TRACKING_HOST}/c/1000001/2000002/30003`,
);
export const WALMART_TRACKING_BASE = getEnv(
  ['NEXT_PUBLIC_WALMART_TRACKING_BASE'],
  `https://${WALMART_TRACKING_HOST}/c/1000001/4000004/50005`,
);
export const WALMART_SOURCE_ID = getEnv(['NEXT_PUBLIC_WALMART_SOURCE_ID'], 'imp_korvanta');
export const HOME_DEPOT_WEB_DOMAIN = getEnv(['NEXT_PUBLIC_HOME_DEPOT_WEB_DOMAIN'], 'homedepot.com');
