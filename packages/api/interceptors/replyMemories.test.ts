/*
 * Hands made-up replies to the interceptors and reads back what they remembered through the
 * getters. The memories live at module level and nothing resets them, so the first test has to run
 * before any other reply has filled them. The last test covers the interceptors that remember
 * nothing and write into the deals of the reply instead.
 */
import {
  createFeedSlateIdInterceptor,
  createRerankStatusInterceptor,
  createSearchCorrectionInterceptor,
  createSearchIdInterceptor,
  createSearchVariantInterceptor,
  createSimilarIdInterceptor,
  getLastFeedSlateId,
  getLastSearchCorrection,
  getLastSearchId,
  getLastSearchVariant,
} from './replyMemories';
import { replyTo } from '../testing/requestContext';

test('headers of the latest deal list', async () => {
  expect([getLastSearchVariant(), getLastFeedSlateId()]).toEqual(['default', null]);
  const slate = createFeedSlateIdInterceptor();
  const variant = createSearchVariantInterceptor();
  const headers = { 'x-feed-slate-id': 's1', 'x-search-variant': 'semantic' };
  for (const handler of [slate, variant]) {
    await handler(replyTo('/deals?page=2', { headers }));
    // A reply from another path must leave the memory alone, even though it lacks the header.
    await handler(replyTo('/deals/similar'));
  }
  expect([getLastSearchVariant(), getLastFeedSlateId()]).toEqual(['semantic', 's1']);
  // This one is a deal list without the header, so it clears the slate id.
  await slate(replyTo('/deals'));
  expect(getLastFeedSlateId()).toBeNull();
});

test('the id of the latest search', async () => {
  const handler = createSearchIdInterceptor();
  const headers = { 'x-search-id': 'id1' };
  // The plus signs decode to spaces, so " TV " is trimmed and lowercased to "tv" before it is
  // stored.
  await handler(replyTo('/deals?query=+TV+', { headers }));
  // The id is stored only for a search in the "query" parameter, so this reply leaves "id1" in
  // place.
  await handler(replyTo('/deals?searchQuery=radio', { headers: { 'x-search-id': 'id2' } }));
  expect([getLastSearchId('tv'), getLastSearchId(), getLastSearchId('radio')]).toEqual(['id1', 'id1', null]);
});

describe('spelling corrections', () => {
  const handler = createSearchCorrectionInterceptor();
  const search = (path: string, corrected?: string, mode = 'suggest') =>
    handler(
      replyTo(path, {
        headers: corrected ? { 'x-search-corrected-query': corrected, 'x-search-correction-mode': mode } : {},
      }),
    );

  test('are remembered by query, from first pages only', async () => {
    await search('/deals?searchQuery=Cafe', 'caf%C3%A9');
    // A later page returns before it touches the map, so "café" survives.
    await search('/deals?searchQuery=Cafe&page=2', 'coffee');
    expect(getLastSearchCorrection(' cafe ')).toEqual({ correctedQuery: 'café', mode: 'suggest' });
    // A first page without correction headers stores null over the earlier correction.
    await search('/deals?query=cafe');
    expect(getLastSearchCorrection('cafe')).toBeNull();
  });

  // The second text is a broken percent sequence, on which decodeURIComponent throws.
  test.each([
    ['of an unknown mode', 'tv', 'manual'],
    ['that cannot be read', '%E0%A4%A', 'auto'],
  ])('%s count as none, and the reply is delivered', async (_, corrected, mode) => {
    const reply = await search('/deals?query=tvv', corrected, mode);
    expect(reply.response.status).toBe(200);
    expect(getLastSearchCorrection('tvv')).toBeNull();
  });

  test('of the fifty latest searches are kept', async () => {
    for (let number = 0; number < 50; number++) await search(`/deals?query=q${number}`, 'x');
    // Searching q0 again moves it to the end of the map. The 51st key, q50, then pushes out the
    // oldest one, which is now q1.
    await search('/deals?query=q0', 'x');
    await search('/deals?query=q50', 'x');
    expect([getLastSearchCorrection('q0'), getLastSearchCorrection('q1')]).toEqual([expect.anything(), null]);
  });
});

test('deals learn from which run they came, and whether it was ranked for the shopper', async () => {
  // The first deal already has signals, which must be kept; null and "x" are no records and are
  // skipped.
  const data = [{ asin: 'A', ranking_signals: { served_rank: 1 } }, { asin: 'B' }, null, 'x'];
  await createSimilarIdInterceptor()(replyTo('/deals/similar', { data, headers: { 'x-similar-id': 's' } }));
  expect(data).toEqual([
    { asin: 'A', ranking_signals: { served_rank: 1, similar_id: 's' } },
    { asin: 'B', ranking_signals: { similar_id: 's' } },
    null,
    'x',
  ]);

  // Here the deals sit inside an object rather than being the data itself. They are changed in
  // place, so the test can look at its own array.
  const deals = [{ asin: 'A' }];
  const headers = { 'x-rerank-status': 'applied' };
  await createRerankStatusInterceptor()(replyTo('/deals', { data: { deals }, headers }));
  expect(deals).toEqual([{ asin: 'A', ranking_signals: { rerank_status: 'applied' } }]);
});
