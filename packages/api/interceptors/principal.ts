import { hasHeader, headerValue, withHeaders, withoutHeader } from '../headers';
import type { HeaderMap, RequestInterceptor } from '../types';
import { factsOf, type Getter, type RequestFacts, tolerant } from './matching';
import { isTop50List } from './variants';

const USER_ID = 'X-User-Id';
const ANONYMOUS_ID = 'X-Anonymous-Id';
const AUTHORIZATION = 'Authorization';

const isDealsSearch = ({ method, path, query }: RequestFacts) =>
  method === 'GET' && path === '/deals' && Boolean((query.get('searchQuery') || query.get('query'))?.trim());

const isSearchSeenDepth = ({ method, path }: RequestFacts) =>
  method === 'POST' && path === '/deal-impressions/search-depth';

const isDealDetail = ({ method, path }: RequestFacts) =>
  method === 'GET' && path.startsWith('/deals/detail/');

/** Tells the backend who searches and looks at deals: the signed-in shopper, else the device. */
export const createSearchPrincipalInterceptor = (
  getPrincipalHeaders: Getter<HeaderMap>,
): RequestInterceptor =>
  tolerant(async (context) => {
    const facts = factsOf(context);
    const { headers } = context.config;
    const matches = [isDealsSearch, isSearchSeenDepth, isTop50List, isDealDetail].some((is) => is(facts));
    if (!matches || hasHeader(headers, USER_ID) || hasHeader(headers, ANONYMOUS_ID)) return context;
    const principal = await getPrincipalHeaders();
    return principal ? withHeaders(context, principal) : context;
  });

interface SessionIdentity {
  userId?: string | null;
  accessToken?: string | null;
}

const isPersonal = ({ method, path }: RequestFacts) =>
  (method === 'GET' && path === '/deals') ||
  (method === 'POST' && path === '/deals/similar') ||
  path === '/user/favorites' ||
  path === '/user/favorites/feed';

/**
 * Names the signed-in shopper, with the token that proves it. A request that already names the shopper gets
 * the token; one that names somebody else loses the name, since nothing could prove it.
 */
export const createUserIdHeaderInterceptor = (getSession: Getter<SessionIdentity>): RequestInterceptor =>
  tolerant(async (context) => {
    const { headers } = context.config;
    const named = headerValue(headers, USER_ID);
    const authorization = headerValue(headers, AUTHORIZATION);
    if (named ? authorization : !isPersonal(factsOf(context))) return context;
    // If the request names only the device, the session has been asked already, and is not waited for twice.
    if (!named && hasHeader(headers, ANONYMOUS_ID)) return context;

    const { userId, accessToken } = (await getSession()) ?? {};
    const isSignedIn = Boolean(userId && accessToken);
    if (!isSignedIn) return context;
    if (named && named !== userId) {
      return { ...context, config: { ...context.config, headers: withoutHeader(headers, USER_ID) } };
    }
    const bearer = `Bearer ${accessToken}`;
    if (authorization && authorization !== bearer) return context;
    return withHeaders(context, { [USER_ID]: userId as string, [AUTHORIZATION]: bearer });
  });
