import { parseRequestUrl, requestPath } from '../requestUrl';
import type { ApiRequestContext, RequestInterceptor } from '../types';

/** What tells one endpoint's requests from another's. */
export interface RequestFacts {
  method: string;
  path: string;
  query: Pick<URLSearchParams, 'get' | 'has'>;
}

export const factsOf = (context: ApiRequestContext): RequestFacts => ({
  method: (context.config.method ?? 'GET').toUpperCase(),
  path: requestPath(context),
  query: parseRequestUrl(context.url).searchParams,
});

/** A handler whose own failure must not keep the request from being sent: it goes on without the addition. */
export const tolerant =
  (handler: RequestInterceptor): RequestInterceptor =>
  async (context) => {
    try {
      return await handler(context);
    } catch {
      return context;
    }
  };

type MaybeLater<T> = T | Promise<T>;

/** Asked anew on every attempt. */
export type Getter<T> = () => MaybeLater<T | null | undefined>;
