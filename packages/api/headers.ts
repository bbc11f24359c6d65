import type { ApiRequestContext, HeaderMap } from './types';

const isNamed = (name: string) => {
  const wanted = name.toLowerCase();
  return (header: string) => header.toLowerCase() === wanted;
};

/** A header's value, its name in any letter case. An empty value counts as none. */
export function headerValue(headers: HeaderMap | undefined, name: string): string | undefined {
  const matches = isNamed(name);
  return Object.entries(headers ?? {}).find(([header, value]) => matches(header) && value)?.[1];
}

export const hasHeader = (headers: HeaderMap | undefined, name: string): boolean =>
  headerValue(headers, name) !== undefined;

export function withoutHeader(headers: HeaderMap | undefined, name: string): HeaderMap {
  const matches = isNamed(name);
  return Object.fromEntries(Object.entries(headers ?? {}).filter(([header]) => !matches(header)));
}

/** The context with these headers in place of any of the same name. */
export function withHeaders(context: ApiRequestContext, headers: HeaderMap): ApiRequestContext {
  const kept = Object.keys(headers).reduce<HeaderMap>(withoutHeader, context.config.headers ?? {});
  return { ...context, config: { ...context.config, headers: { ...kept, ...headers } } };
}
