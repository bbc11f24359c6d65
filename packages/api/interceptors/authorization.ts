import { statusCodeOf } from '../errors';
import { hasHeader, headerValue, withHeaders } from '../headers';
import type { ErrorInterceptor, RequestInterceptor } from '../types';
import { factsOf, type Getter, type RequestFacts, tolerant } from './matching';

/** Makes the factory of a handler that adds the shopper's token to the matching requests. */
const bearerFor =
  (matches: (request: RequestFacts) => boolean) =>
  (getToken: Getter<string>): RequestInterceptor =>
    tolerant(async (context) => {
      if (!matches(factsOf(context)) || hasHeader(context.config.headers, 'Authorization')) return context;
      const token = await getToken();
      return token ? withHeaders(context, { Authorization: `Bearer ${token}` }) : context;
    });

const isOneOf = (method: string, path: string) => (request: RequestFacts) =>
  request.method === method && request.path === path;

export const createLikedDealsAuthInterceptor = bearerFor(
  ({ method, path, query }) => method === 'GET' && path === '/deals' && query.get('likedOnly') === 'true',
);

/** Forums and categories are the same for everyone and need no token. */
export const createCommunityAuthInterceptor = bearerFor(
  ({ path }) =>
    ['/community/posts', '/community/comments/', '/community/users/'].some((start) =>
      path.startsWith(start),
    ) || ['/community/resolve-link', '/community/me'].includes(path),
);

export const createPromoCodeCountsAuthInterceptor = bearerFor(isOneOf('GET', '/deals/promo-codes/counts'));

export const createCommentsAuthInterceptor = bearerFor(
  ({ method, path }) =>
    method !== 'GET' &&
    (path.startsWith('/comments/') || (path.startsWith('/deals/') && path.endsWith('/comments'))),
);

export const createDealReportAuthInterceptor = bearerFor(
  isOneOf('POST', '/deals/manual-promo/report-not-working'),
);

export const createCollectionAuthInterceptor = bearerFor(
  ({ method, path }) => method === 'GET' && path.startsWith('/collections/carousel/'),
);

export const createDealDetailAuthInterceptor = bearerFor(
  ({ method, path }) => method === 'GET' && path.startsWith('/deals/detail/'),
);

export const createDeeplinkGenerateAuthInterceptor = bearerFor(isOneOf('POST', '/deeplink/generate'));

export const createDeviceAdIdsAuthInterceptor = bearerFor(isOneOf('POST', '/attribution/ad-ids'));

/** Tells of a token that the backend has refused, so that the next attempt can bring a new one. */
export const createRefusedTokenInterceptor =
  (onRefused: (authorization: string) => Promise<unknown>): ErrorInterceptor =>
  async (failure, context) => {
    const authorization = headerValue(context.config.headers, 'Authorization');
    if (authorization && statusCodeOf(failure) === 401) {
      await tolerant(() => onRefused(authorization).then(() => context))(context);
    }
    return failure;
  };
