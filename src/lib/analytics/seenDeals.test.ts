/* eslint-disable @typescript-eslint/no-require-imports -- every start of the app loads the modules anew */
import type { api as restApi } from '@korvanta/api';

const STORED = 'korvanta_seen_deals_failed_queue';

let mockUserId: string | undefined;
jest.mock('./backendSession', () => ({ readBackendSession: async () => ({ userId: mockUserId }) }));
jest.mock('@korvanta/api', () => ({ api: { dealImpressions: { markSeen: jest.fn() } } }));

/** The modules as a start of the app finds them; what is stored on the device stays. */
function startApp(stored?: string) {
  jest.resetModules();
  const { api } = require('@korvanta/api') as { api: typeof restApi };
  const { mmkv } = require('@/lib/storage') as typeof import('@/lib/storage');
  if (stored) mmkv.set(STORED, stored);
  const markSeen = jest.mocked(api.dealImpressions.markSeen).mockReset();
  return {
    ...(require('./seenDeals') as typeof import('./seenDeals')),
    ...(require('./seenPrincipal') as typeof import('./seenPrincipal')),
    trackingService: (
      require('@/lib/attribution/TrackingService') as typeof import('@/lib/attribution/TrackingService')
    ).trackingService,
    leave: (require('@korvanta/utils/forgetting') as typeof import('@korvanta/utils/forgetting'))
      .forgetMemories,
    markSeen,
    sizes: () => markSeen.mock.calls.map(([{ items }]) => items.length),
    stored: () => JSON.parse(mmkv.getString(STORED) ?? '[]') as { deal_hash: string }[],
  };
}

type App = ReturnType<typeof startApp>;
const see = ({ enqueueSeenDeal }: App, count: number, name = 'deal') => {
  for (let index = 0; index < count; index++) enqueueSeenDeal(`${name}-${index}`, 'B01');
};
const passes = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  jest.useFakeTimers();
  mockUserId = undefined;
});

test('fifty deals go out at once, fewer after two seconds, none twice', async () => {
  const app = startApp();
  see(app, 50);
  await passes(0);
  expect(app.sizes()).toEqual([50]);

  see(app, 50);
  see(app, 49, 'other');
  await passes(1_999);
  expect(app.sizes()).toEqual([50]);
  await passes(1);
  expect(app.sizes()).toEqual([50, 49]);
  await app.flushSeenDealImpressions();
  expect(app.markSeen).toHaveBeenCalledTimes(2);
});

test('while the backend is down they wait on the device, and arrive once after it is back', async () => {
  const app = startApp();
  app.markSeen.mockRejectedValue(new Error('down'));
  see(app, 50);
  await passes(0);
  see(app, 10, 'later');
  await passes(2_000);
  expect(app.stored()).toHaveLength(60);

  app.markSeen.mockReset();
  await Promise.all([app.flushSeenDealImpressions(), app.flushSeenDealImpressions()]);
  expect(app.sizes()).toEqual([60]);
  expect(app.stored()).toEqual([]);
});

test.each([
  ['side by side', 0],
  ['one after the other', 1],
])('flushes that fail %s lose nothing, and the newest 250 are kept', async (_, pause) => {
  const app = startApp();
  app.markSeen.mockRejectedValue(new Error('down'));
  for (const name of ['a', 'b', 'c', 'd', 'e', 'f']) {
    see(app, 50, name);
    if (pause) await passes(pause);
  }
  await passes(0);
  const kept = new Set(app.stored().map(({ deal_hash }) => deal_hash));
  expect(kept.size).toBe(250);
  expect([kept.has('a-49'), kept.has('b-0'), kept.has('f-49')]).toEqual([false, true, true]);
});

test('the next start takes up what was stored, with the time it was seen', async () => {
  const old = { deal_hash: 'old', seen_at: '2026-11-01T00:00:00.000Z', visible_ms: 1_000 };
  const app = startApp(JSON.stringify([old, { deal_hash: 'timeless' }, null]));
  see(app, 1);
  await passes(2_000);
  expect(app.markSeen.mock.calls[0]?.[0]).toMatchObject({
    source: 'explore',
    items: [{ deal_hash: 'deal-0', asin: 'B01', visible_ms: 1_000 }, old],
  });

  const damaged = startApp('{');
  await damaged.flushSeenDealImpressions();
  expect(damaged.markSeen).not.toHaveBeenCalled();
});

test('a guest has one anonymous id, the one of analytics if there is one; a shopper their own', async () => {
  const { getSeenPrincipalHeaders, trackingService } = startApp();
  const [first, second] = await Promise.all([getSeenPrincipalHeaders(), getSeenPrincipalHeaders()]);
  expect(first).toEqual({ 'X-Anonymous-Id': expect.stringMatching(/^anon_\d+_[a-z0-9]+$/) });
  expect(second).toEqual(first);

  trackingService.setPostHogInstance({ getDistinctId: () => 'ph-1' } as never);
  expect(await getSeenPrincipalHeaders()).toEqual({ 'X-Anonymous-Id': 'ph-1' });
  mockUserId = 'shopper-1';
  expect(await getSeenPrincipalHeaders()).toEqual({ 'X-User-Id': 'shopper-1' });
});

test('what a shopper has left unsent is not reported as seen by the next one', async () => {
  const app = startApp();
  let fail = (_: Error) => {};
  app.markSeen.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  see(app, 50);
  await passes(0);
  see(app, 3, 'later');
  app.leave();
  fail(new Error('down'));
  await passes(2_000);
  await app.flushSeenDealImpressions();
  expect([app.sizes(), app.stored()]).toEqual([[50], []]);
});
