/*
 * Supplies an admin bench for retailer links with sample shops, sample deals and a check for
 * collection links. The table of retailers is expanded once, on loading, into TEST_RETAILERS. A
 * row from there goes into buildSampleDeal with a link, and classifyDeal shows which retailer,
 * product id and app link the app's own services derive from that deal.
 */
import { buildRetailerAppUrl, isUniversalLinkRetailer } from '@/lib/deeplinking/retailerAppLinks';
import { getEnv, WALMART_WEB_DOMAIN } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCustomDealRetailer } from '@korvanta/utils/deals/retailerIdentity';
import { getRetailerProductId } from '@korvanta/utils/deals/retailerProductIds';

// prettier-ignore
const RETAILERS = [
  ['amazon', 'Amazon (affiliate)', 'amazon.com', 'com.amazon.mShop.android.shopping', '/dp/B0D1XD1ZV3'],
  ['walmart', 'Walmart (affiliate)', WALMART_WEB_DOMAIN, 'com.walmart.android', '/ip/1090540'],
  ['bestbuy', 'Best Buy', 'bestbuy.com', 'com.bestbuy.android', '/site/lg-86-class-ut75-series-led-4k-uhd-smart-webos-tv-2024/6578185.p?skuId=6578185'],
  ['lowes', "Lowe's", 'lowes.com', 'com.lowes.android', '/pd/Morton-40-lb-Water-Softener-Salt-Pellets/3131025'],
  ['samsclub', "Sam's Club", 'samsclub.com', 'com.rfi.sams.android', '/p/pure-life-purified-water/prod21002929'],
  ['ebay', 'eBay', 'ebay.com', 'com.ebay.mobile', '/itm/186082316686'],
  ['newegg', 'Newegg', 'newegg.com', 'com.newegg.app', '/p/N82E16819113567'],
  ['macys', "Macy's", 'macys.com', 'com.macys.android', '/p/kitchenaid-ksm150ps-artisan-5-qt-stand-mixer?ID=77589'],
  ['target', 'Target', 'target.com', 'com.target.ui', '/p/apple-airpods-pro-2nd-generation/-/A-85978622'],
] as const;

const FAVICON_SERVICE = getEnv(['NEXT_PUBLIC_FAVICON_SERVICE_URL'], '');
/** For the one shop of which the first service has no good picture; with `{domain}` and `{size}` in it. */
const SECOND_FAVICON_TEMPLATE = getEnv(['NEXT_PUBLIC_SECOND_FAVICON_URL_TEMPLATE'], '');

/**
 * Picks the picture service for a shop. The second service is used for its one shop only when a
 * template is configured; otherwise that shop falls back to the first like the rest. With no first
 * service either, the logo is undefined.
 */
function logoOf(key: string, domain: string): string | undefined {
  if (key === 'lowes' && SECOND_FAVICON_TEMPLATE)
    return SECOND_FAVICON_TEMPLATE.replace('{domain}', domain).replace('{size}', '128');
  return FAVICON_SERVICE ? `${FAVICON_SERVICE}/s2/favicons?domain=${domain}&sz=64` : undefined;
}

/**
 * Runs while the module loads and calls logoOf, so the favicon settings must be declared above it.
 */
export const TEST_RETAILERS = RETAILERS.map(([key, label, domain, androidPackage, path]) => ({
  key,
  label,
  domain,
  sampleLink: `https://www.${domain}${path}`,
  storePage: `https://play.google.com/store/apps/details?id=${androidPackage}`,
  logo: logoOf(key, domain),
}));

export type TestRetailer = (typeof TEST_RETAILERS)[number];

/** All that the hand-off needs of a deal. */
export const buildSampleDeal = ({ key }: TestRetailer, link: string) =>
  ({
    id: `dev7804-${key}`,
    asin: key,
    merchant_id: key === 'amazon' ? 'ATVPDKIKX0DER' : undefined,
    is_custom: true,
    platform: key,
    product_url: link,
    new_price: 99,
  }) as ProductDeal;

/** What the link services make of a sample deal. */
export function classifyDeal(deal: ProductDeal, platform: string) {
  const retailer = resolveCustomDealRetailer(deal);
  // Placeholders in brackets stand in where there is nothing to show. An app link is built only
  // for universal link retailers; a deal without an address passes an empty text to the builder.
  return {
    retailer,
    productId: getRetailerProductId(deal) || '(none)',
    appLink: isUniversalLinkRetailer(retailer)
      ? buildRetailerAppUrl(retailer, deal.product_url ?? '', platform)
      : '(affiliate/native path)',
  };
}

export const collectionLink = (id: string): string =>
  `https://www.${WALMART_WEB_DOMAIN}/creator/collections?id=${id}`;

/**
 * Calls collectionLink with the literal "{id}", so the hint follows the form of the links built
 * here.
 */
export const COLLECTION_LINK_ERROR = `Enter ${collectionLink('{id}')} or https://creator.${WALMART_WEB_DOMAIN}/collections/{id} — id must be numeric.`;

/**
 * Escapes the dots, which would otherwise match any character and let a different domain through.
 */
const WALMART = WALMART_WEB_DOMAIN.replaceAll('.', '\\.');
/**
 * The first form takes the id anywhere in the query but only as a whole parameter: "?a=1&id=5"
 * passes, "?xid=5" and "?id=5x" do not. The second takes it from the path, with or without a
 * closing slash. Both demand https and are anchored at each end, so text around a link makes it
 * fail.
 */
const COLLECTION_FORMS = [
  new RegExp(`^https://(www\\.)?${WALMART}/creator/collections\\?([^#]*&)?id=\\d+([&#].*)?$`, 'i'),
  new RegExp(`^https://creator\\.${WALMART}/collections/\\d+/?([?#].*)?$`, 'i'),
];

/**
 * The patterns can be shared between calls because they lack the g flag, with which test would
 * remember its last position.
 */
export const isCollectionLink = (link: string): boolean => COLLECTION_FORMS.some((form) => form.test(link));
