import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  isMarket,
  MARKETS,
  PUBLIC_MARKET_SELECTION_ENABLED,
  type Market,
} from '@korvanta/marketplace';

export { KORVANTA_DOMAINS, ONELINK_DOMAINS } from './linkHosts';

interface KorvantaSchemeLink {
  pathname: string;
  /** From the first "?" on, or empty. */
  search: string;
  searchParams: URLSearchParams;
}

/** Takes a link of the app's own scheme apart, whatever number of slashes it was written with. */
export function parseKorvantaSchemeUrl(url: string): KorvantaSchemeLink {
  const [link = ''] = url.split('?', 1);
  const search = url.slice(link.length);
  const path = link
    .replace(/^korvanta:\/*/, '')
    .replace(/\/+$/, '')
    .replace(/^af(?:\/+|$)/, '');
  return { pathname: `/${path}`, search, searchParams: new URLSearchParams(search) };
}

const RETAILER_PATHS = ['/walmart', '/bestbuy', '/ebay', '/amazon'];

export function mapRetailerPathnameToNativeRoute(path: string, search: string): string | null {
  return RETAILER_PATHS.includes(path) ? path + search : null;
}

/** The market whose own web host a link names. The default market's links open in any market. */
export function marketForKorvantaUrl(url: string): Market | undefined {
  if (!PUBLIC_MARKET_SELECTION_ENABLED || !URL.canParse(url)) return undefined;
  const { hostname } = new URL(url);
  return MARKETS.find((market) => {
    if (!isMarket(market) || market === DEFAULT_MARKET) return false;
    const { hosts, beta_host } = getMarketplaceCapabilities(market);
    return hosts.includes(hostname) || beta_host === hostname;
  });
}
