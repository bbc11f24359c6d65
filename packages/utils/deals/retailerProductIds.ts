/*
 * Finds the product id that a deal has at its retailer, from the product address or from ids
 * stated on the deal. Each extractor is a small rule wrapped by one shared reader, which parses
 * the address and turns every failure into null. Lookups first resolve the retailer and then pick
 * its rule; the storage function does the same but falls back to the stated id or the deal hash,
 * since it must return text.
 */
import {
  parseUrl,
  resolveCustomDealRetailer,
  type CustomRetailer,
  type RetailerClues,
} from './retailerIdentity';

type Address = string | null | undefined;
type ProductIdReader = (address: Address) => string | null;

/**
 * Dropping empty segments makes leading, trailing and doubled slashes harmless to the
 * position-based rules.
 */
const segmentsOf = (url: URL) => url.pathname.split('/').filter(Boolean);

/** Reads addresses of one retailer; anything that is no address has no product id. */
const reader =
  (read: (url: URL, segments: string[]) => string | null | undefined): ProductIdReader =>
  (address) => {
    const url = parseUrl(address);
    // Uses || so that undefined and empty text from a rule also become null.
    return (url && read(url, segmentsOf(url))) || null;
  };

/** The segments behind the first one that equals `marker`, the last one first. */
const behind = (segments: string[], marker: string) =>
  segments.includes(marker) ? segments.slice(segments.indexOf(marker) + 1).reverse() : [];

const isItemNumber = (text: string) => /^\d{5,}$/.test(text);
const isAsin = (text: string) => /^[A-Z0-9]{10}$/.test(text);

/**
 * Searches from the end, so a number in the product name loses to the id:
 * "/ip/Lamp-12345/67890123" gives "67890123".
 */
export const extractWalmartItemIdFromUrl = reader((_, segments) => {
  for (const segment of behind(segments, 'ip')) {
    const digits = /\d{5,}/.exec(segment);
    if (digits) return digits[0];
  }
  return null;
});

export const extractAmazonAsinFromUrl = reader((url) =>
  /\/(?:dp|gp\/product|gp\/aw\/d)\/([a-z0-9]{10})/i.exec(url.pathname)?.[1]?.toUpperCase(),
);

export const extractBestBuySkuFromUrl = reader((url) => {
  const sku = url.searchParams.get('skuId')?.trim() ?? '';
  if (isItemNumber(sku)) return sku;
  // The lookahead accepts "/6501234.p" but refuses an ending such as ".php". The second form takes
  // the segment after the product name, which may contain letters.
  const path =
    /\/(\d{5,})\.p(?!\w)/.exec(url.pathname) ?? /^\/product\/[^/]+\/([\w-]{1,128})\/?$/.exec(url.pathname);
  return path?.[1];
});

/**
 * The id must be the whole last segment, with "pd" anywhere in the path.
 */
export const extractLowesItemIdFromUrl = reader((_, segments) => {
  const last = segments.at(-1) ?? '';
  return segments.includes('pd') && isItemNumber(last) ? last : null;
});

export const extractEbayItemIdFromUrl = reader((_, segments) =>
  behind(segments, 'itm').find((segment) => /^\d{9,}$/.test(segment)),
);

/**
 * The "prod" prefix belongs to the id and is returned with it, in the address's own case.
 */
export const extractSamsClubItemIdFromUrl = reader((url) => /\/(prod\d{5,})(?!\w)/i.exec(url.pathname)?.[1]);

export const extractMacysItemIdFromUrl = reader((url) => {
  const id = url.searchParams.get('ID')?.trim() ?? '';
  return /^\d{3,}$/.test(id) ? id : null;
});

export const extractNeweggItemIdFromUrl = reader((_, segments) => {
  // If "p" is the last segment, the index runs past the end and yields undefined, which the next
  // line turns into null.
  const id = segments.includes('p') ? segments[segments.indexOf('p') + 1] : undefined;
  return id && /^[a-z0-9]{8,}$/i.test(id) ? id : null;
});

/**
 * Returns the digits without their prefix: "/p/lamp/-/A-12345678" gives "12345678".
 */
export const extractTargetTcinFromUrl = reader((url) => /\/A-(\d{4,})(?!\w)/.exec(url.pathname)?.[1]);

/** What may name a deal's product at its retailer. */
interface ProductClues extends RetailerClues {
  asin?: string | null;
  product_id?: string | null;
}

export function getWalmartItemIdForDeal(deal: ProductClues): string | null {
  const stated = [deal.asin, deal.product_id].map((id) => id?.trim() ?? '');
  // The address outranks the stated ids, and of those asin is tried before product_id. An asin
  // containing letters fails the digit test, so product_id still gets its turn.
  return extractWalmartItemIdFromUrl(deal.product_url) ?? stated.find(isItemNumber) ?? null;
}

export function getAmazonAsinForCustomDeal(deal: ProductClues): string | null {
  // Upper case comes first because isAsin accepts capitals only.
  const stated = [deal.asin, deal.product_id].map((id) => id?.trim().toUpperCase() ?? '');
  return extractAmazonAsinFromUrl(deal.product_url) ?? stated.find(isAsin) ?? null;
}

/**
 * The key type makes a newly added retailer a compile error until it has a reader here.
 */
const READERS: Readonly<Record<Exclude<CustomRetailer, 'walmart' | 'amazon'>, ProductIdReader>> = {
  bestbuy: extractBestBuySkuFromUrl,
  lowes: extractLowesItemIdFromUrl,
  samsclub: extractSamsClubItemIdFromUrl,
  ebay: extractEbayItemIdFromUrl,
  newegg: extractNeweggItemIdFromUrl,
  macys: extractMacysItemIdFromUrl,
  target: extractTargetTcinFromUrl,
};

/** The product id at the deal's own retailer. */
export function getRetailerProductId(deal: ProductClues): string | null {
  const retailer = resolveCustomDealRetailer(deal);
  if (retailer === 'other') return null;
  if (retailer === 'walmart') return getWalmartItemIdForDeal(deal);
  if (retailer === 'amazon') return getAmazonAsinForCustomDeal(deal);
  // These retailers are read from the address alone; a stated product_id is not consulted.
  return READERS[retailer](deal.product_url);
}

/** The platform and product id under which a deal entered by hand is stored. */
export function normalizeCustomDealForStorage(deal: ProductClues & { deal_hash: string }): {
  platform: string;
  product_id: string;
} {
  const productUrl = deal.product_url?.trim() ?? '';
  const productId = deal.product_id?.trim() ?? '';
  // A blank product id counts as missing, hence || on the trimmed text.
  const fallback = productId || deal.deal_hash.trim();
  const retailer = resolveCustomDealRetailer({ platform: deal.platform, product_url: productUrl });

  if (retailer === 'walmart')
    return { platform: retailer, product_id: extractWalmartItemIdFromUrl(productUrl) ?? fallback };
  if (retailer === 'amazon') {
    const asin = productId.toUpperCase();
    // A stated id is upper-cased only if it has the form of an ASIN; otherwise the fallback keeps
    // its own case.
    return {
      platform: retailer,
      product_id: extractAmazonAsinFromUrl(productUrl) ?? (isAsin(asin) ? asin : fallback),
    };
  }
  // Best Buy gets its canonical platform key but keeps the stated id, without reading the address.
  if (retailer === 'bestbuy') return { platform: retailer, product_id: fallback };
  // Here the platform stays as the deal words it, so "Lowe's" is not turned into "lowes".
  return { platform: deal.platform?.trim() || 'custom', product_id: fallback };
}
