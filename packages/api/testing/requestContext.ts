import type { ApiRequestContext, ApiRequestOptions, ApiResponse, ApiResponseContext } from '../types';

const BASE_URL = 'https://backend.test/rest';

/** One attempt at a path, as the interceptors get it. */
export const contextOf = (
  path: string,
  config: ApiRequestOptions = {},
  attempt: Partial<ApiRequestContext> = {},
): ApiRequestContext => ({
  url: BASE_URL + path,
  baseUrl: BASE_URL,
  config,
  attempt: 1,
  isFallback: false,
  startTime: 0,
  ...attempt,
});

export const replyTo = (
  path: string,
  response: Partial<ApiResponse> = {},
  duration = 10,
): ApiResponseContext => ({
  request: contextOf(path),
  response: { data: null, status: 200, statusText: 'OK', headers: {}, ...response },
  endTime: duration,
  duration,
});
