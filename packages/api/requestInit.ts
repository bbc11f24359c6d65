import { isPlainRecord } from './records';
import type { ApiRequestOptions } from './types';

const isFormData = (body: unknown) => typeof FormData !== 'undefined' && body instanceof FormData;

/** Records and lists travel as JSON; form data, binary data and text as they are. */
export const shouldStringifyBody = (body: unknown): boolean => Array.isArray(body) || isPlainRecord(body);

/** What the HTTP client needs to know of a request, besides its address. */
export function requestInit({ method = 'GET', body, headers: given = {}, cache, next }: ApiRequestOptions) {
  // Names that differ only in letter case would be joined into one value; the last one holds.
  const headers = new Headers();
  for (const [name, value] of Object.entries(given)) headers.set(name, value);

  const init: RequestInit & { next?: unknown } = { method, headers };
  if (cache) init.cache = cache;
  if (next) init.next = next;
  if (method === 'GET' || body === undefined || body === null) return init;

  if (shouldStringifyBody(body)) {
    if (!headers.has('Content-Type')) headers.set('Content-Type', 'application/json');
    return { ...init, body: JSON.stringify(body) };
  }
  // The HTTP client writes the multipart type itself, with the boundary that only it knows.
  if (isFormData(body)) headers.delete('Content-Type');
  return { ...init, body: body as BodyInit };
}
