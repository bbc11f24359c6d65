import { NotFoundError } from './errors';
import type { QueryParams } from './types';

/** How the backend wants some lists; of any other list every element is a pair of its own. */
const LIST_SEPARATORS = new Map([
  ['categories', '|'],
  ['subcategories', '|'],
  ['asins', ','],
  ['merchants', ','],
  ['types', ','],
]);

const isPresent = (value: unknown) => value !== null && value !== undefined;

/** The query text with its "?", or nothing when no parameter has a value. */
export function buildQueryString(params?: QueryParams): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params ?? {})) {
    if (!isPresent(value)) continue;
    if (!Array.isArray(value)) {
      query.append(key, String(value));
      continue;
    }
    const texts = value.filter(isPresent).map(String);
    const separator = LIST_SEPARATORS.get(key);
    if (!separator) texts.forEach((text) => query.append(key, text));
    else if (texts.length > 0) query.append(key, texts.join(separator));
  }
  const text = query.toString();
  return text && `?${text}`;
}

export const buildUrl = (path: string, baseUrl: string, params?: QueryParams): string =>
  `${baseUrl}${path.startsWith('/') ? '' : '/'}${path}${buildQueryString(params)}`;

/**
 * A slug or id as one segment of a request path. They come from links that anybody can write, so none may lead
 * to another path than its own; what cannot be one fails as a missing resource does. Ordinary slugs look the
 * same afterwards.
 */
export function pathSegment(slug: string): string {
  if (slug === '' || slug === '.' || slug === '..') throw new NotFoundError(`Not a slug: "${slug}"`);
  return encodeURIComponent(slug);
}
