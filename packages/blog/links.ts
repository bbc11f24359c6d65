import { BRIMFEN_API_URL, BRIMFEN_PUBLIC_API_KEY, WEB_HOST } from '@korvanta/constants';
import { isHostOf, isProductHost, parseAddress } from '@korvanta/utils/webAddress';

const AMAZON_SHORT_HOSTS = ['amzn.to', 'a.co'];
const STORE_HOST_TEXTS = [
  'amazon.',
  ...AMAZON_SHORT_HOSTS,
  'walmart.',
  'target.',
  'bestbuy.',
  'ebay.',
  'costco.',
];
const AISLE_PARTNER_HOST = 'aisle.example';

const hostOf = (link: string | null | undefined) =>
  link ? parseAddress(link, `https://${WEB_HOST}`)?.hostname.toLowerCase() : undefined;

export function isExternalUrl(link: string | null | undefined): boolean {
  const host = link?.startsWith('/') ? undefined : hostOf(link);
  return host !== undefined && !isProductHost(host);
}

function leadsTo(hostTexts: readonly string[], link: string | null | undefined): boolean {
  const host = hostOf(link);
  return !!host && !isProductHost(host) && hostTexts.some((text) => host.includes(text));
}

export const isStoreUrl = (link: string | null | undefined): boolean => leadsTo(STORE_HOST_TEXTS, link);

/** Whether a link leads to the partner that sells by the aisle. */
export const isAisleUrl = (link: string | null | undefined): boolean => leadsTo([AISLE_PARTNER_HOST], link);

export const isAmazonHostname = (host: string): boolean =>
  ['amazon.com', ...AMAZON_SHORT_HOSTS].some((domain) => isHostOf(domain, host.toLowerCase()));

interface LinkVisit {
  url: string;
  source?: string;
  blogPostId?: string;
  blogPostSlug?: string;
  blogPostTitle?: string;
}

/** Tells the commission-link service of a visit to an outside page. Nobody waits for it, and it never fails. */
export async function addBrimfenVisit({ url, source = 'web', ...post }: LinkVisit): Promise<void> {
  if (!url) return;
  await fetch(`${BRIMFEN_API_URL}/add-link-visit`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      ...(BRIMFEN_PUBLIC_API_KEY && { 'X-Api-Key': BRIMFEN_PUBLIC_API_KEY }),
    },
    body: JSON.stringify({
      url,
      source,
      page: 'blog_detail',
      blog_post_id: post.blogPostId,
      blog_post_slug: post.blogPostSlug,
      blog_post_title: post.blogPostTitle,
    }),
  }).catch(() => {});
}
