import { KORVANTA_DOMAINS, WEB_ORIGIN } from '@/lib/navigation/linkHosts';

export interface LocalizedLink {
  href: string;
  /** Only of links that lead to the product's own pages. */
  pathname?: string;
}

/** Links to the product's web site become paths of the app; any other link stays as it is. */
export function localizeLink(href: string): LocalizedLink {
  if (!URL.canParse(href, WEB_ORIGIN)) return { href };
  const { host, pathname, search, hash } = new URL(href, WEB_ORIGIN);
  return KORVANTA_DOMAINS.includes(host) ? { href: pathname + search + hash, pathname } : { href };
}

export const pathSegments = (pathname: string): string[] => pathname.split('/').filter(Boolean);

/** The slug within a collection as JSON; null where the text is none. */
export function embeddedSlug(collection: string | null): string | null {
  try {
    const { slug } = JSON.parse(collection ?? '') as { slug?: unknown };
    return typeof slug === 'string' && slug ? slug : null;
  } catch {
    return null;
  }
}

/** Which collection the query of a collection link names, by its slug or by the collection as JSON. */
export const collectionLinkSlug = (params: URLSearchParams): string | null =>
  params.get('slug')?.trim() || embeddedSlug(params.get('collection'));

/** Opens a collection that is at hand already, before it has been loaded again. */
export const nativeCollectionLink = (collection: { slug: string }): string =>
  `/collection?slug=${encodeURIComponent(collection.slug)}` +
  `&collection=${encodeURIComponent(JSON.stringify(collection))}`;

const COLLECTION_ROUTE = '/collection?';

/** The same link without the collection that it carries, which would be shown as it was back then. */
export function liveCollectionLink(link: string): string {
  if (!link.startsWith(COLLECTION_ROUTE)) return link;
  const query = new URLSearchParams(link.slice(COLLECTION_ROUTE.length));
  const slug = query.has('collection') && collectionLinkSlug(query);
  if (!slug) return link;
  query.delete('collection');
  query.set('slug', slug);
  return COLLECTION_ROUTE + query;
}
