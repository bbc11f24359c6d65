/*
 * Checks what the interceptors add to a request on behalf of the shopper: the token, the name of
 * the user or device, and the arm of an experiment. Mostly tables drive the tests, with requests
 * written as method and path in one string. Each case builds a fresh context, runs one or more
 * interceptors on it and compares the resulting headers, address or body. Cases that must stay
 * unchanged stand beside those that must change, because matching too many requests would be as
 * wrong as matching too few.
 */
import { contextOf } from '../testing/requestContext';
import type { ApiRequestOptions, RequestInterceptor } from '../types';
import {
  createCollectionAuthInterceptor,
  createCommentsAuthInterceptor,
  createCommunityAuthInterceptor,
  createDealDetailAuthInterceptor,
  createDealReportAuthInterceptor,
  createDeeplinkGenerateAuthInterceptor,
  createDeviceAdIdsAuthInterceptor,
  createLikedDealsAuthInterceptor,
  createPromoCodeCountsAuthInterceptor,
} from './authorization';
import { createSearchPrincipalInterceptor, createUserIdHeaderInterceptor } from './principal';
import { createSuggestionRerankerVariantInterceptor, createTop50VariantInterceptor } from './variants';

type Method = NonNullable<ApiRequestOptions['method']>;

/**
 * "GET /deals" becomes the pair "GET" and "/deals", ready for contextOf.
 */
const split = (request: string) => request.split(' ', 2) as [Method, string];

// Each row names an interceptor, the requests that must get the token, and close neighbours that
// must not. Some neighbours differ only in the method, others only in the path or the query.
test.each([
  [
    createLikedDealsAuthInterceptor,
    ['GET /deals?likedOnly=true'],
    ['GET /deals', 'POST /deals?likedOnly=true'],
  ],
  [
    createCommunityAuthInterceptor,
    [
      'GET /community/posts',
      'POST /community/posts/9/vote',
      'DELETE /community/comments/1',
      'GET /community/users/1',
      'GET /community/resolve-link?url=x',
      'GET /community/me',
    ],
    ['GET /community/forums', 'GET /community/subforums', 'GET /community/categories'],
  ],
  [createPromoCodeCountsAuthInterceptor, ['GET /deals/promo-codes/counts'], ['GET /deals/promo-codes']],
  [
    createCommentsAuthInterceptor,
    ['DELETE /comments/42', 'POST /deals/B00X/comments'],
    ['GET /comments/42', 'GET /deals/B00X/comments'],
  ],
  [
    createDealReportAuthInterceptor,
    ['POST /deals/manual-promo/report-not-working'],
    ['POST /deals/manual-promo'],
  ],
  [createCollectionAuthInterceptor, ['GET /collections/carousel/top_50'], ['GET /collections/top_50']],
  [createDealDetailAuthInterceptor, ['GET /deals/detail/hash/x'], ['POST /deals/detail/hashes']],
  [createDeeplinkGenerateAuthInterceptor, ['POST /deeplink/generate'], ['GET /deeplink/generate']],
  [createDeviceAdIdsAuthInterceptor, ['POST /attribution/ad-ids'], ['POST /attribution/register']],
])('%p gives its requests the token', async (create, protectedRequests, openRequests) => {
  const tokenFor = async (request: string, headers = {}) => {
    const [method, path] = split(request);
    return (await create(() => 'mine')(contextOf(path, { method, headers }))).config.headers;
  };
  for (const request of protectedRequests) {
    expect(await tokenFor(request)).toEqual({ Authorization: 'Bearer mine' });
    // An empty authorization header counts as none and is replaced, whatever the case of its name.
    expect(await tokenFor(request, { authorization: '' })).toEqual({ Authorization: 'Bearer mine' });
    // A token that the caller chose is kept, and no second header is added beside it.
    expect(await tokenFor(request, { authorization: 'Bearer other' })).toEqual({
      authorization: 'Bearer other',
    });
  }
  for (const request of openRequests) expect(await tokenFor(request)).toEqual({});
});

test('a getter that fails or knows no token leaves the request as it was', async () => {
  const context = contextOf('/attribution/ad-ids', { method: 'POST' });
  const failing = () => Promise.reject(new Error('no session'));
  // Comparing with toBe demands the same object, not merely an equal one. The rejected promise
  // must not fail the request either.
  expect(await createDeviceAdIdsAuthInterceptor(failing)(context)).toBe(context);
  expect(await createDeviceAdIdsAuthInterceptor(() => null)(context)).toBe(context);
});

describe('who asks', () => {
  const session = { userId: 'ann', accessToken: 'mine' };
  // What a request carries when nobody is signed in, as opposed to the name and token of a member.
  const GUEST = { 'X-Anonymous-Id': 'device' };
  const MEMBER = { 'X-User-Id': 'ann', Authorization: 'Bearer mine' };

  /** The two handlers in the order in which the app installs them. */
  async function headersOf(request: string, isSignedIn: boolean, headers: Record<string, string> = {}) {
    const [method, path] = split(request);
    const handlers: RequestInterceptor[] = [
      createSearchPrincipalInterceptor(() => (isSignedIn ? { 'X-User-Id': 'ann' } : GUEST)),
      createUserIdHeaderInterceptor(() => (isSignedIn ? session : null)),
    ];
    let context = contextOf(path, { method, headers });
    // One after the other, because the second handler has to see the headers that the first one
    // set.
    for (const handler of handlers) context = await handler(context);
    return context.config.headers;
  }

  // Each row lists the headers expected for a guest and then for a member. The query "+" decodes
  // to a space and is no search, so the guest stays unnamed there, while the member is still
  // named. A blog request names neither.
  test.each([
    ['GET /deals?query=tv', GUEST, MEMBER],
    ['GET /deals?searchQuery=tv&query=', GUEST, MEMBER],
    ['GET /deals?query=+', {}, MEMBER],
    ['GET /collections/carousel/top_50', GUEST, MEMBER],
    ['GET /deals/detail/hash/x', GUEST, MEMBER],
    ['POST /deal-impressions/search-depth', GUEST, MEMBER],
    ['POST /deals/similar', {}, MEMBER],
    ['DELETE /user/favorites', {}, MEMBER],
    ['GET /blog', {}, {}],
  ])('%s', async (request, guest, member) => {
    expect(await headersOf(request, false)).toEqual(guest);
    expect(await headersOf(request, true)).toEqual(member);
  });

  // The session belongs to ann in each of these cases. A request naming ann gains her token, while
  // one naming bob loses the name and gets nothing in its place.
  test.each([
    ['the shopper gets the token, whatever the path', { 'x-user-id': 'ann' }, MEMBER],
    ['somebody else loses that name', { 'x-user-id': 'bob' }, {}],
    ['the device does not wait for the session again', GUEST, GUEST],
    ['nobody, with another token, stays alone', { Authorization: 'Bearer x' }, { Authorization: 'Bearer x' }],
  ])('a request that names %s', async (_, headers, expected) => {
    expect(await headersOf('POST /user/favorites', true, headers as Record<string, string>)).toEqual(
      expected,
    );
  });
});

describe('experiment arms', () => {
  // The slash shows where the arm is encoded: it becomes %2F in an address but stays as it is in a
  // body.
  const getArm = jest.fn(() => 'per/sonal');

  // The last column is what must be appended to the address. It starts with "?" or "&" depending
  // on whether there is a query already, and is empty where the request must stay as it was.
  test.each<[string, string, ApiRequestOptions, string]>([
    ['a list', '/collections/carousel/top_50', {}, '?top50Variant=per%2Fsonal'],
    ['a deal query', '/deals?collectionSlug=top_50', { warm: true }, '&top50Variant=per%2Fsonal'],
    ['another market', '/collections/carousel/top_50', { headers: { 'x-marketplace': 'DE' } }, ''],
    ['an arm that is chosen', '/collections/carousel/top_50?top50Variant=ctr', {}, ''],
    ['another list', '/collections/carousel/kitchen', {}, ''],
  ])('of the top 50 for %s', async (_, path, config, addition) => {
    // The config of a row comes last, so its headers replace the US ones entirely instead of being
    // merged with them.
    const context = contextOf(path, { headers: { 'X-Marketplace': 'US' }, ...config });
    expect((await createTop50VariantInterceptor(getArm)(context)).url).toBe(context.url + addition);
    // The getter is told whether the request only warms up. Its calls add up over the rows, hence
    // the look at the last one.
    if (addition) expect(getArm).toHaveBeenLastCalledWith(config.warm === true);
  });

  // A blank query is no search, a variant that is present counts as chosen even when null, and a
  // list is no body to add a field to.
  test.each([
    [{ query: 'tv' }, { query: 'tv', suggestion_experiment_variant: 'per/sonal' }],
    [{ query: ' ' }, { query: ' ' }],
    [
      { query: 'tv', suggestion_experiment_variant: null },
      { query: 'tv', suggestion_experiment_variant: null },
    ],
    [['tv'], ['tv']],
  ])('of search suggestions for %p', async (body, expected) => {
    const context = contextOf('/search_suggestions/', { method: 'POST', body });
    const result = await createSuggestionRerankerVariantInterceptor(getArm)(context);
    expect(result.config.body).toEqual(expected);
    // The variant goes into a copy, so the given context still holds its own body.
    expect(context.config.body).toBe(body);
  });
});
