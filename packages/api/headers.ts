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

/** The headers with the added ones in place of any of the same name. */
export function mergeHeaders(headers: HeaderMap | undefined, added: HeaderMap): HeaderMap {
  return { ...Object.keys(added).reduce<HeaderMap>(withoutHeader, headers ?? {}), ...added };
}

export function withHeaders(context: ApiRequestContext, headers: HeaderMap): ApiRequestContext {
  return {
    ...context,
    config: { ...context.config, headers: mergeHeaders(context.config.headers, headers) },
  };
}
