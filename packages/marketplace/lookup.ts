import { PUBLIC_MARKET_SELECTION_ENABLED } from './flags';
import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  MARKETS,
  type Market,
  type MarketplaceCapabilities,
} from './markets';

/** The countries of the European Economic Area, the United Kingdom and Switzerland. */
export const GDPR_COUNTRIES: ReadonlySet<string> = new Set(
  (
    'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IS ' + 'IT LI LT LU LV MT NL NO PL PT RO SE SI SK GB CH'
  ).split(' '),
);

function findMarket(test: (row: MarketplaceCapabilities) => boolean): Market | undefined {
  return MARKETS.find((market) => test(getMarketplaceCapabilities(market)));
}

export function marketForMarketplaceId(id: string | null | undefined): Market | undefined {
  return findMarket((row) => row.marketplace_id === id);
}

/** The market of an Amazon storefront or of one of its subdomains. */
export function marketForAmazonHost(host: string): Market | undefined {
  const name = host.trim().toLowerCase();
  return findMarket((row) => name === row.amazon_domain || name.endsWith(`.${row.amazon_domain}`));
}

/** The market that owns a board. The default market's boards have no prefix and never match. */
export function marketForBoardSlug(slug: string): Market | undefined {
  return findMarket((row) => row.board_prefix !== '' && slug.startsWith(row.board_prefix));
}

export function marketWebOrigin(market: Market): string {
  const { stage, hosts, beta_host } = getMarketplaceCapabilities(market);
  return `https://${stage === 'prod' ? hosts[0] : beta_host}`;
}

export const MARKET_HEADER = 'X-Marketplace';

/** The header that tells the backend the market of a request. */
export function marketplaceHeaders(market: Market): Record<string, string> {
  return PUBLIC_MARKET_SELECTION_ENABLED || market !== DEFAULT_MARKET ? { [MARKET_HEADER]: market } : {};
}

export function isGdprMarket(descriptor: Pick<MarketplaceCapabilities, 'iso_country'>): boolean {
  return GDPR_COUNTRIES.has(descriptor.iso_country);
}

/** Whether likes and history of this marketplace are recorded. */
export function isWritableMarketplace(marketplaceId: string): boolean {
  const market = marketForMarketplaceId(marketplaceId);
  return market === undefined || getMarketplaceCapabilities(market).features.user_history;
}

/** Whether an account may name this marketplace as its own; a beta marketplace it may not. */
export function isAccountMarketplace(marketplaceId: string): boolean {
  const market = marketForMarketplaceId(marketplaceId);
  return market === undefined || getMarketplaceCapabilities(market).stage !== 'beta';
}
