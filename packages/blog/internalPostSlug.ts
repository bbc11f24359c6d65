import { WEB_HOST } from '@korvanta/constants';
import { isProductHost, parseAddress } from '@korvanta/utils/webAddress';

const POST_SECTIONS = ['shopping-guides', 'blog', 'deal-news', 'research', 'press'];
const NEVER_A_SLUG = ['authors', 'calendar', 'category', 'product-reviews', 'redirect', 'rss.xml'];
const SLUG = /^[a-z0-9][\w-]*$/i;

/** The slug of the article on our own site that a link leads to. */
export function getInternalPostSlug(link: string | null | undefined): string | null {
  const url = link ? parseAddress(link, `https://${WEB_HOST}`) : null;
  if (!url || !isProductHost(url.hostname)) return null;
  const [section, name, ...rest] = url.pathname.split('/').filter(Boolean);
  if (!section || !name || rest.length > 0) return null;
  if (!POST_SECTIONS.includes(section.toLowerCase()) || NEVER_A_SLUG.includes(name.toLowerCase()))
    return null;
  try {
    const slug = decodeURIComponent(name);
    return SLUG.test(slug) ? slug : null;
  } catch {
    return null;
  }
}
