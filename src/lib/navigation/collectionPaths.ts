import { decodeDealhashIfNeeded } from '@korvanta/utils/deals/dealHash';

/** Where a collection address of the web site leads in the app: the hub, a collection, or a deal out of one. */
export function mapCollectionsRoute(
  path: string,
  search: string,
): { pathname: string; params: URLSearchParams } {
  const slug = path.slice('/collections'.length).replace(/^\//, '').split('/')[0];
  const query = new URLSearchParams(search);
  if (!slug) return { pathname: '/(tabs)/home/collections', params: query };

  query.set('slug', slug);
  const dealHash = query.get('dealHash');
  if (!dealHash) return { pathname: '/collection', params: query };

  const params = new URLSearchParams({ dealHash: decodeDealhashIfNeeded(dealHash) });
  const platform = query.get('platform');
  if (platform) params.set('platform', platform);
  params.set('collectionSlug', slug);
  params.set('from', query.get('from') || 'deep_link');
  query.delete('dealHash');
  query.delete('collectionSlug');
  params.set('backPath', `/collection?${query}`);
  return { pathname: '/deal/_', params };
}

export function mapCollectionsPath(path: string, search: string): string {
  const { pathname, params } = mapCollectionsRoute(path, search);
  return withQuery(pathname, params);
}

export function withQuery(path: string, query: URLSearchParams): string {
  const text = query.toString();
  return text ? `${path}?${text}` : path;
}
