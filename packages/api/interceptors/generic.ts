import { withHeaders } from '../headers';
import type { HeaderMap, RequestInterceptor, ResponseInterceptor } from '../types';
import type { Getter } from './matching';

/** Adds a token to every request. Unlike the handlers for single endpoints it fails when its getter does. */
export const createAuthInterceptor =
  (getToken: Getter<string>): RequestInterceptor =>
  async (context) => {
    const token = await getToken();
    return token ? withHeaders(context, { Authorization: `Bearer ${token}` }) : context;
  };

export const createCustomHeadersInterceptor =
  (headers: HeaderMap): RequestInterceptor =>
  (context) =>
    withHeaders(context, headers);

export const createUserAgentInterceptor = (
  appName: string,
  version: string,
  platform: string,
): RequestInterceptor =>
  createCustomHeadersInterceptor({ 'User-Agent': `${appName}/${version} (${platform})` });

export const createCacheControlInterceptor = (value: string): RequestInterceptor =>
  createCustomHeadersInterceptor({ 'Cache-Control': value });

export const createTransformInterceptor =
  (transform: (data: unknown) => unknown): ResponseInterceptor =>
  (context) => ({
    ...context,
    response: { ...context.response, data: transform(context.response.data) },
  });
