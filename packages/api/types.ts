import type { Market } from '@korvanta/marketplace';

type QueryScalar = string | number | boolean | null | undefined;
export type QueryValue = QueryScalar | readonly QueryScalar[];
export type QueryParams = Readonly<Record<string, QueryValue>>;

export type HeaderMap = Record<string, string>;

/** The options of one request. */
export interface ApiRequestOptions {
  /** "GET" when missing. */
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  params?: QueryParams;
  /** Sent only when the method is not "GET". */
  body?: unknown;
  headers?: HeaderMap;
  marketplace?: Market;
  /** All attempts on the primary base URL: 1 means a single attempt. */
  retries?: number;
  /** Milliseconds, for each attempt. */
  timeout?: number;
  /** Leaves out the fallback base URL; without effect while the primary is a preview backend. */
  skipFallback?: boolean;
  /** Failures are neither logged nor reported. */
  silent?: boolean;
  signal?: AbortSignal;
  /** Set by `ApiClient.warm` alone. */
  warm?: boolean;
  /** Handed to the HTTP client. Such a request has no time-out of its own and cannot be cancelled. */
  cache?: RequestCache;
  /** Revalidation options of a web server build; handed on like `cache`. */
  next?: Record<string, unknown>;
}

/** One attempt, as the request and error chains see it. */
export interface ApiRequestContext {
  /** Base URL, path and query text. */
  url: string;
  /** What the path was appended to. Endpoints are told by the path that follows it. */
  baseUrl?: string;
  /** The request's options with `timeout` filled in. */
  config: ApiRequestOptions;
  /** Counted from 1 on each base URL. */
  attempt: number;
  isFallback: boolean;
  /** Monotonic milliseconds. */
  startTime: number;
  callerStack?: string;
  /** No attempt follows a failure of this one. */
  isFinalAttempt?: boolean;
  /** An attempt on the fallback base URL follows when those on the primary fail. */
  willTryFallback?: boolean;
}

export interface ApiResponse<T = unknown> {
  data: T;
  status: number;
  statusText: string;
  /** By lower-case name. */
  headers: HeaderMap;
}

export interface ApiResponseContext {
  response: ApiResponse;
  /** As the request chain left it. */
  request: ApiRequestContext;
  /** Monotonic milliseconds at which the reply had been read. */
  endTime: number;
  /** Milliseconds since the request's `startTime`. */
  duration: number;
}

export type RequestInterceptor = (
  context: ApiRequestContext,
) => ApiRequestContext | Promise<ApiRequestContext>;

export type ResponseInterceptor = (
  context: ApiResponseContext,
) => ApiResponseContext | Promise<ApiResponseContext>;

/** Returns the failure to raise: the one it got, or another. */
export type ErrorInterceptor = (failure: unknown, context: ApiRequestContext) => unknown;

export interface InterceptorSet {
  request: RequestInterceptor[];
  response: ResponseInterceptor[];
  error: ErrorInterceptor[];
}
