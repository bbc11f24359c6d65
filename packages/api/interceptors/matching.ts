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

const HANDLER_TIME_LIMIT_MS = 1500;

/**
 * Wraps a handler that adds something to a request: if it fails or takes too long, the request is sent without the
 * addition.
 */
export const tolerant =
  (handler: RequestInterceptor): RequestInterceptor =>
  async (context) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeUp = new Promise<ApiRequestContext>((resolve) => {
      timer = setTimeout(resolve, HANDLER_TIME_LIMIT_MS, context);
    });
    try {
      return await Promise.race([handler(context), timeUp]);
    } catch {
      return context;
    } finally {
      clearTimeout(timer);
    }
  };

type MaybeLater<T> = T | Promise<T>;

/** Asked anew on every attempt. */
export type Getter<T> = () => MaybeLater<T | null | undefined>;
