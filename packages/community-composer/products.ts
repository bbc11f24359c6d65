import type { CommunityPost, NewCommunityPost } from '@korvanta/api';
import { ATTRIBUTION_LINK_HOST } from '@korvanta/constants';
import { isAmazonCustomDeal } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { isHostOf, isProductHost, parseAddress } from '@korvanta/utils/webAddress';

/** The retailers beside Amazon whose products a post can point at. */
export const COMMUNITY_PRODUCT_PLATFORMS = ['walmart', 'target'] as const;

/** The tab's route parameter that opens the composer with a product. */
export const COMMUNITY_COMPOSE_PARAM = 'compose';

export interface CommunityProductRef {
  platform: 'amazon' | (typeof COMMUNITY_PRODUCT_PLATFORMS)[number];
  id: string;
}

type Text = string | null | undefined;

const ASIN = /^[a-z0-9]{10}$/i;
const PRODUCT_ID = /^\d{5,20}$/;
const AMAZON_PATH = /(?:\/dp\/|\/gp\/product\/|[?&]asin=)([a-z0-9]{10})(?:[/?&#]|$)/i;
const SHORT_LINK = new RegExp(`https://${ATTRIBUTION_LINK_HOST.replaceAll('.', '\\.')}/[^\\s"'<>]+`, 'i');

const amazonProduct = (id: Text): CommunityProductRef | null =>
  id && ASIN.test(id) ? { platform: 'amazon', id: id.toUpperCase() } : null;

function retailerProduct(name: Text, id: Text): CommunityProductRef | null {
  const platform = COMMUNITY_PRODUCT_PLATFORMS.find((known) => known === name?.trim().toLowerCase());
  return platform && id && PRODUCT_ID.test(id) ? { platform, id } : null;
}

const productOn = (platform: Text, id: Text) =>
  !platform || platform.toLowerCase() === 'amazon' ? amazonProduct(id) : retailerProduct(platform, id);

function productOfRetailerLink({ hostname, pathname }: URL): CommunityProductRef | null {
  if (isHostOf('target.com', hostname))
    return retailerProduct('target', /\/A-(\d+)(?:\/|$)/.exec(pathname)?.[1]);
  const segments = pathname.split('/');
  if (!isHostOf('walmart.com', hostname) || !segments.includes('ip')) return null;
  const ids = segments.slice(segments.indexOf('ip') + 1).filter((segment) => PRODUCT_ID.test(segment));
  return retailerProduct('walmart', ids.at(-1));
}

/** The product in what a shopper typed or pasted: a product key, a link of ours or of a retailer. */
export function extractCommunityProduct(input: string): CommunityProductRef | null {
  const text = input.trim();
  if (ASIN.test(text)) return amazonProduct(text);
  const key = /^([a-z]+):(\d+)$/i.exec(text);
  if (key) return retailerProduct(key[1], key[2]);

  const url = parseAddress(/https?:\/\/\S+/i.exec(text)?.[0] ?? '');
  if (url && isProductHost(url.hostname)) {
    return productOn(url.searchParams.get('platform'), /^\/(?:dp|deal)\/([^/]+)\/?$/.exec(url.pathname)?.[1]);
  }
  return (url && productOfRetailerLink(url)) ?? amazonProduct(AMAZON_PATH.exec(text)?.[1]);
}

export const extractKorvantaShortLink = (text: string): string | null => SHORT_LINK.exec(text)?.[0] ?? null;

/** As `extractCommunityProduct`, but asks where a short link leads. Fails when the resolver does. */
export async function resolveCommunityProduct(
  text: string,
  resolveLink: (shortLink: string) => Promise<Text>,
): Promise<CommunityProductRef | null> {
  const product = extractCommunityProduct(text);
  const shortLink = extractKorvantaShortLink(text);
  if (product || !shortLink) return product;
  return extractCommunityProduct((await resolveLink(shortLink)) ?? '');
}

/** `extractCommunityProduct` reads it back. */
export const communityProductKey = ({ platform, id }: CommunityProductRef): string =>
  platform === 'amazon' ? id : `${platform}:${id}`;

export function communityProductFields(
  product: CommunityProductRef | null,
): Pick<NewCommunityPost, 'asin' | 'product_platform' | 'product_id'> {
  if (!product) return {};
  const { platform, id } = product;
  return platform === 'amazon' ? { asin: id } : { product_platform: platform, product_id: id };
}

export const getCommunityPostProduct = (
  post: Pick<CommunityPost, 'asin' | 'product_platform' | 'product_id'>,
): CommunityProductRef | null =>
  post.asin ? amazonProduct(post.asin) : retailerProduct(post.product_platform, post.product_id);

export function getCommunityPickProduct(deal: ProductDeal): CommunityProductRef | null {
  if (deal.is_custom) return isAmazonCustomDeal(deal) ? amazonProduct(deal.asin) : null;
  return productOn(deal.platform, deal.asin);
}

export function communityDealRouteParams(product: CommunityProductRef): {
  asin: string;
  platform?: string;
  dealHash?: string;
} {
  const { platform, id: asin } = product;
  return platform === 'amazon' ? { asin } : { asin, platform, dealHash: communityProductKey(product) };
}

interface CommunityDealSource {
  getByAsins: (asins: string[]) => Promise<Record<string, ProductDeal | null | undefined>>;
  getByHash: (hash: string) => Promise<ProductDeal | null | undefined>;
}

/** The deals that came back, by key. Amazon's share one request, whose failure is that of the whole. */
export async function fetchCommunityProductDeals(
  keys: readonly string[],
  source: CommunityDealSource,
): Promise<Map<string, ProductDeal>> {
  const asins = keys.filter((key) => ASIN.test(key));
  const amazonDeals = asins.length > 0 ? source.getByAsins(asins) : undefined;
  const deals = await Promise.all(
    keys.map(async (key) =>
      ASIN.test(key) ? (await amazonDeals)?.[key] : source.getByHash(key).catch(() => null),
    ),
  );
  return new Map(keys.flatMap((key, index) => (deals[index] ? [[key, deals[index]]] : [])));
}
