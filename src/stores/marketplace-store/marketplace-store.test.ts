import { MemoryKeyValueStore } from '@/lib/platform/MemoryKeyValueStore';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

// What a phone keeps while the app's code starts anew.
const mockStores = { default: new MemoryKeyValueStore(), 'app-preferences': new MemoryKeyValueStore() };
const { default: main, 'app-preferences': preferences } = mockStores;
const mockReload = jest.fn();
const mockTrack = jest.fn();
const mockSession = jest.fn();
const mockProcedure = jest.fn();

jest.mock('@/lib/platform/createKeyValueStore', () => ({
  createKeyValueStore: (id: keyof typeof mockStores = 'default') => mockStores[id],
}));
jest.mock('@/lib/updates/reload', () => ({ reloadWithRestartRecovery: mockReload }));
jest.mock('@/lib/attribution/marketSwitch', () => ({ trackMarketSwitch: mockTrack }));
jest.mock('@/lib/supabase', () => ({
  supabase: { auth: { getSession: mockSession }, rpc: mockProcedure },
}));

const request = jest.fn<Promise<Response>, []>();

/** The app's code starts from the beginning. */
function launch() {
  jest.resetModules();
  const { getSelectedMarket } =
    jest.requireActual<typeof import('@korvanta/marketplace')>('@korvanta/marketplace');
  const store = jest.requireActual<typeof import('.')>('.');
  globalThis.fetch = request;
  return { ...store, getSelectedMarket };
}

/** The backend places the caller in this country; without one it doesn't answer. */
function callFrom(country?: string) {
  request.mockImplementation(async () => {
    if (!country) throw new TypeError('Network request failed');
    return Response.json({ ...getMarketplaceCapabilities('US'), geo_country: country });
  });
}

const restoredHref = () => JSON.parse(main.getString('navigation:last-route-state') ?? '{}').href;

beforeEach(() => {
  main.clearAll();
  preferences.clearAll();
  jest.clearAllMocks();
  mockReload.mockResolvedValue(undefined);
  jest.spyOn(console, 'error').mockImplementation();
});

test.each([
  ['GB', 'UK', 'UK', { reason: 'geo', from: 'US', to: 'UK' }, [['US', 'UK', 'first_launch_geo']]],
  ['US', 'US', 'US', null, []],
  ['BR', 'US', 'US', null, []],
  [undefined, 'US', undefined, null, []],
])('a first launch from %s runs in %s', async (country, market, stored, notice, switches) => {
  callFrom(country);
  const app = launch();
  await app.initializeNativeMarketplace();
  expect(app.getSelectedMarket()).toBe(market);
  expect(preferences.getString('selected-market')).toBe(stored);
  expect(app.consumeMarketSwitchNotice()).toEqual(notice);
  expect(app.consumeMarketSwitchNotice()).toBeNull();
  await app.flushPendingMarketSwitch();
  await app.flushPendingMarketSwitch();
  expect(mockTrack.mock.calls).toEqual(switches);
});

test('who comes back to a market waits for no request', async () => {
  callFrom('GB');
  preferences.set('selected-market', 'DE');
  const app = launch();
  const start = app.initializeNativeMarketplace();
  expect(app.initializeNativeMarketplace()).toBe(start);
  await start;
  expect(app.getSelectedMarket()).toBe('DE');
  expect(request).not.toHaveBeenCalled();
});

test('a change of market takes effect at the next start, without what the old one left', async () => {
  const leftovers = [
    'homeDealsLastPage:US',
    'collections_cache-US-all',
    'LIKED_DEALS_CACHE_V2:1',
    'DISLIKED_PRODUCTS_CACHE',
    '@search_history',
    '@saved_filters',
    '@saved_filters:mia',
    'navigation:last-route-state',
  ];
  for (const key of [...leftovers, 'onboarding_flow:is_completed']) main.set(key, 'x');
  preferences.set('selected-market', 'US');
  const app = launch();
  await app.initializeNativeMarketplace();
  await app.switchNativeMarketplace('CA');
  expect(mockTrack.mock.calls).toEqual([['US', 'CA', 'settings']]);
  expect(mockReload).toHaveBeenCalledWith('market_switch');
  expect(app.getSelectedMarket()).toBe('US');

  const next = launch();
  await next.initializeNativeMarketplace();
  expect(next.getSelectedMarket()).toBe('CA');
  expect(next.consumeMarketSwitchNotice()).toBeNull();
  expect(main.getAllKeys()).toEqual(['onboarding_flow:is_completed']);
  expect(preferences.getAllKeys()).toEqual(['selected-market']);
});

test('a failed reload leaves the shopper where they were', async () => {
  mockReload.mockRejectedValue(new Error('refused'));
  preferences.set('selected-market', 'UK');
  const app = launch();
  await app.initializeNativeMarketplace();
  await expect(app.switchNativeMarketplace('CA')).rejects.toThrow('refused');
  expect(preferences.getString('selected-market')).toBe('UK');
  expect(preferences.getAllKeys()).toEqual(['selected-market']);
});

test('a page that waits for another market opens after the change; a link from outside goes first', async () => {
  preferences.set('selected-market', 'UK');
  mockReload.mockRejectedValueOnce(new Error('refused'));
  const app = launch();
  await app.initializeNativeMarketplace();
  app.returnAfterMarketSwitch((market) => (market === 'DE' ? null : '/deal/1'));
  await expect(app.switchNativeMarketplace('US')).rejects.toThrow('refused');
  expect(preferences.getAllKeys()).toEqual(['selected-market']);

  await app.switchNativeMarketplace('US');
  const next = launch();
  await next.initializeNativeMarketplace();
  expect(restoredHref()).toBe('/deal/1');

  next.returnAfterMarketSwitch(() => '/deal/1');
  next.openLinkInNativeMarketplace('CA', '/hot');
  await new Promise(process.nextTick);
  await launch().initializeNativeMarketplace();
  expect(restoredHref()).toBe('/hot');
});

test.each([
  ['UK', 'UK', 0],
  ['XX', 'US', 1],
])('from the UK, a switch to %s leads to %s', async (market, stored, reloads) => {
  preferences.set('selected-market', 'UK');
  const app = launch();
  await app.initializeNativeMarketplace();
  await app.switchNativeMarketplace(market);
  expect(preferences.getString('selected-market')).toBe(stored);
  expect(mockReload).toHaveBeenCalledTimes(reloads);
});

test('a start that failed can be tried again', async () => {
  preferences.set('selected-market', 'CA');
  preferences.set('marketplace:reset-pending', true);
  const failure = jest.spyOn(main, 'getAllKeys').mockImplementation(() => {
    throw new Error('unreadable');
  });
  const app = launch();
  await expect(app.initializeNativeMarketplace()).rejects.toThrow('unreadable');
  failure.mockRestore();
  await app.initializeNativeMarketplace();
  expect(preferences.getAllKeys()).toEqual(['selected-market']);
});

describe('a link of another market', () => {
  test('that starts the app chooses the market', async () => {
    callFrom('GB');
    const app = launch();
    expect(app.openLinkInNativeMarketplace('CA', '/hot')).toBe(true);
    await app.initializeNativeMarketplace();
    expect(app.getSelectedMarket()).toBe('CA');
    expect(app.consumeMarketSwitchNotice()).toEqual({ reason: 'link', from: 'US', to: 'CA' });
    await app.flushPendingMarketSwitch();
    expect(mockTrack.mock.calls).toEqual([['US', 'CA', 'link']]);
    expect(request).not.toHaveBeenCalled();
  });

  test('of the market that the app starts in anyway changes nothing', async () => {
    const app = launch();
    expect(app.openLinkInNativeMarketplace('US', '/hot')).toBe(true);
    expect(preferences.getAllKeys()).toEqual(['selected-market']);
  });

  test('that comes while the first launch looks for its country opens after a reload', async () => {
    callFrom('GB');
    const app = launch();
    const start = app.initializeNativeMarketplace();
    expect(app.openLinkInNativeMarketplace('CA', '/deal/1')).toBe(false);
    await start;
    expect(app.getSelectedMarket()).toBe('UK');
    await new Promise(process.nextTick);
    expect(mockReload).toHaveBeenCalledTimes(1);

    const next = launch();
    await next.initializeNativeMarketplace();
    expect(next.consumeMarketSwitchNotice()).toEqual({ reason: 'link', from: 'UK', to: 'CA' });
    expect(restoredHref()).toBe('/deal/1');
  });

  test('leaves nothing behind when the reload fails', async () => {
    mockReload.mockRejectedValue(new Error('refused'));
    preferences.set('selected-market', 'US');
    const app = launch();
    await app.initializeNativeMarketplace();
    expect(app.openLinkInNativeMarketplace('US', '/hot')).toBe(true);
    expect(app.openLinkInNativeMarketplace('CA', '/hot')).toBe(false);
    await new Promise(process.nextTick);
    expect(mockReload).toHaveBeenCalledTimes(1);
    expect(preferences.getAllKeys()).toEqual(['selected-market']);
    expect(main.getAllKeys()).toEqual([]);
  });
});

test('a damaged record of a change is dropped', async () => {
  preferences.set('marketplace:switch-pending', '{"from"');
  await launch().flushPendingMarketSwitch();
  expect(preferences.getAllKeys()).toEqual([]);
  expect(mockTrack).not.toHaveBeenCalled();
});

test.each([
  [
    { user: { is_anonymous: false } },
    [['set_notification_marketplace', { p_marketplace_id: 'A2EUQ1WTGCTBG2' }]],
  ],
  [{ user: { is_anonymous: true } }, []],
  [null, []],
])('the account of %j is told its market', async (session, calls) => {
  mockSession.mockResolvedValue({ data: { session }, error: null });
  mockProcedure.mockResolvedValue({ error: null });
  preferences.set('selected-market', 'CA');
  const app = launch();
  await app.initializeNativeMarketplace();
  await app.persistNativeMarketplacePreference();
  expect(mockProcedure.mock.calls).toEqual(calls);
});
