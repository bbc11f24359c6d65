import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  isBetaMarket,
  marketForMarketplaceId,
  type Market,
} from '@korvanta/marketplace';

import { decodeDealHash } from './dealHash';
import { parseUrl } from './retailerIdentity';

/**
 * The deal's market has no affiliate link here. Callers recognise this error by its message, and then open the deal
 * another way.
 */
const unavailable = () => new Error('affiliate_unavailable');

/** The market whose affiliate link a deal needs. Fails with "affiliate_unavailable". */
export function getAffiliateMarket(deal: {
  deal_hash?: string | null;
  marketplace_id?: string | null;
}): Market {
  const hashMarket = marketOfDealHash(deal.deal_hash ?? '');
  const hashMarketplaceId = hashMarket && getMarketplaceCapabilities(hashMarket).marketplace_id;
  const marketplaceId =
    deal.marketplace_id ?? hashMarketplaceId ?? getMarketplaceCapabilities(DEFAULT_MARKET).marketplace_id;
  if (hashMarketplaceId && hashMarketplaceId !== marketplaceId) throw unavailable();

  const market = marketForMarketplaceId(marketplaceId);
  if (!market) throw unavailable();
  return market;
}

/** Amazon's deal hashes end in their market outside the default one. They may come in Base64 as well. */
function marketOfDealHash(dealHash: string): Market | undefined {
  const suffix = /-m_([A-Z0-9]+)$/.exec(dealHash.includes('-') ? dealHash : decodedIfPossible(dealHash));
  return marketForMarketplaceId(suffix?.[1]);
}

function decodedIfPossible(dealHash: string): string {
  try {
    return decodeDealHash(dealHash);
  } catch {
    return dealHash;
  }
}

interface AffiliateLink {
  https_url: string;
  /** What the retailer's app opens. */
  app_url: string;
  /** The affiliate tag that the link carries, possibly empty. */
  tracking_id: string;
}

const AMAZON_APP_SCHEME = 'com.amazon.mobile.shopping.web:';

/** Lets a generated link pass only when it leads to the market's own storefront under the stated tag. */
export function requireMarketAffiliateLink<Link extends AffiliateLink>(link: Link, market: Market): Link {
  if (!fitsMarket(link, getMarketplaceCapabilities(market).amazon_domain)) throw unavailable();
  return link;
}

function fitsMarket(link: AffiliateLink, amazonDomain: string): boolean {
  const url = parseUrl(link.https_url);
  if (!url) return false;
  const tags = url.searchParams.getAll('tag');
  return (
    url.protocol === 'https:' &&
    [amazonDomain, `www.${amazonDomain}`].includes(url.hostname) &&
    !url.username &&
    !url.password &&
    !url.port &&
    (link.tracking_id ? tags.length === 1 && tags[0] === link.tracking_id : tags.length === 0) &&
    [link.https_url, link.https_url.replace(/^https:/i, AMAZON_APP_SCHEME)].includes(link.app_url)
  );
}

/** Amazon's address of a product. Only the default market's carries a tag; other production markets have none. */
export function buildAmazonAffiliateUrl(asin: string, tag: string, marketplaceId?: string | null): string {
  const market = getAffiliateMarket({ marketplace_id: marketplaceId });
  const { amazon_domain: domain, is_default: isDefault } = getMarketplaceCapabilities(market);
  const address = `https://www.${domain}/dp/${asin}`;
  if (isBetaMarket(market)) return address;
  if (!isDefault) throw unavailable();
  const query = new URLSearchParams({ th: '1', psc: '1', ...(tag && { tag }) });
  return `${address}?${query}`;
}
