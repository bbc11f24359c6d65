import type { SupabaseClient } from '@supabase/supabase-js';

import { mmkv } from '@/lib/storage';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

import { deepEqual, loadAppConfig, parseConfigs, toAppConfig, useAppConfigStore as store } from '.';

const row = (config_key: string, config_data: unknown, id = config_key) => ({
  id,
  config_key,
  config_data,
  is_active: true,
  description: null,
  created_at: '2026-01-01',
  updated_at: '2026-01-01',
});

const title = { title: null, icon: null };
const titles = { home: title, hot: title, 'name-brand-deals': title, profile: title };
const giveaway = {
  ...{
    drawDate: null,
    startDate: null,
    activeText: null,
    expiredText: null,
    title: 'Win',
    description: null,
  },
  ...{ imageUrl: null, badgeText: null, previousWinner: null, prizeName: null, prizeImageUrl: null },
  showInterstitial: true,
  recentWinners: null,
};
const winner = { name: 'Ann', profilePictureUrl: null, winDate: '2026-01-01', prize: null };
const segment = { label: 'Win', color: '#fff', textColor: '#000', value: 1, probability: 0.5 };
const action = { id: 'a', label: { en: 'Deals', es: null }, enabled: true, target: { type: 'explore' } };

test.each<[key: string, data: unknown, isUsable: boolean]>([
  ['logo_variant', { imageUrl: null }, true],
  ['logo_variant', {}, false],
  ['logo_variant', [], false],
  ['unknown', {}, false],
  ['toString', {}, false],
  ['tab_titles', titles, true],
  ['tab_titles', { ...titles, blog: 'Blog' }, false],
  ['tab_titles', { ...titles, hot: undefined }, false],
  ['giveaway', giveaway, true],
  ['giveaway', { ...giveaway, termsAndConditions: 5 }, false],
  ['giveaway', { ...giveaway, imageUrlEs: {} }, true],
  ['giveaway', { ...giveaway, recentWinners: undefined }, false],
  ['giveaway', { ...giveaway, recentWinners: [winner] }, true],
  ['giveaway', { ...giveaway, recentWinners: [{ ...winner, name: null }] }, false],
  ['spin_wheel_segments', { segments: [] }, true],
  ['spin_wheel_segments', { segments: [segment, { ...segment, value: '1' }] }, false],
  ['home_quick_actions', { items: [action] }, true],
  ['home_quick_actions', { items: [{ ...action, label: { en: 'Deals' } }] }, false],
  ['home_quick_actions', { items: [{ ...action, target: { type: 'collection', slug: '' } }] }, false],
  ['home_quick_actions', { items: [{ ...action, target: { type: 'url', url: '/hot' } }] }, true],
  ['app_icon', { overrides: 'anything' }, true],
])('%s %j is usable: %s', (key, data, isUsable) => expect(!!toAppConfig(row(key, data))).toBe(isUsable));

test('of two rows the one created first holds, if it is usable', () => {
  const [newer, older, broken] = [{ imageUrl: 'newer' }, { imageUrl: 'older' }, { imageUrl: 5 }].map((data) =>
    row('logo_variant', data),
  );
  expect(parseConfigs([newer!, older!])).toEqual({ logo_variant: { imageUrl: 'older' } });
  expect(parseConfigs([newer!, broken!, { ...older!, is_active: false }])).toEqual({
    logo_variant: { imageUrl: 'newer' },
  });
});

test.each([
  [{ a: [1, { b: null }], c: 2 }, { c: 2, a: [1, { b: null }] }, true],
  [{ a: undefined }, { b: undefined }, false],
  [[1, 2], [1], false],
  [[], {}, false],
  [null, {}, false],
])('%j and %j are equal: %s', (a, b, isEqual) => expect(deepEqual(a, b)).toBe(isEqual));

describe('loading', () => {
  type Reply = { data?: unknown; error?: { message: string } | null };
  const backend = (reply: (signal: AbortSignal) => Promise<Reply>) => {
    const query = { select: () => query, eq: () => query, order: () => query, abortSignal: reply };
    return { from: jest.fn(() => query) } as unknown as SupabaseClient & { from: jest.Mock };
  };
  const answering = (...data: unknown[]) => backend(async () => ({ data, error: null }));
  const logo = () => store.getState().getLogoConfig().imageUrl;
  const start = store.getInitialState();

  beforeEach(() => {
    jest.spyOn(console, 'error').mockImplementation();
    store.setState(start, true);
    mmkv.clearAll();
  });

  test('a start goes on with what the last one knew, and takes the answer when it comes', async () => {
    await loadAppConfig(answering(row('logo_variant', { imageUrl: 'last' })), true);
    store.setState(start, true);

    const loading = loadAppConfig(answering(row('logo_variant', { imageUrl: 'new' })), true);
    expect(store.getState().isInitialized).toBe(true);
    expect(logo()).toBe('last');
    await loading;
    expect(logo()).toBe('new');
  });

  test.each<[string, () => Promise<Reply>, string]>([
    ['an error', async () => ({ error: { message: 'down' } }), 'down'],
    ['a throw without words', () => Promise.reject(new Error()), 'Unknown error'],
  ])('%s leaves everything at its default, and the start goes on', async (_, reply, message) => {
    await loadAppConfig(backend(reply), true);
    expect(store.getState()).toMatchObject({ isInitialized: true, isLoading: false, error: message });
    expect(logo()).toBeNull();
  });

  test('the same answer again tells nobody, and a changed setting only its own readers', async () => {
    const icon = row('app_icon', { default: 'Summer' });
    await loadAppConfig(answering(icon));
    const { configs, getAppIconConfig } = store.getState();
    const shown = getAppIconConfig();
    await loadAppConfig(answering(structuredClone(icon)));
    expect(store.getState().configs).toBe(configs);
    await loadAppConfig(answering(structuredClone(icon), row('logo_variant', { imageUrl: 'new' })));
    expect(logo()).toBe('new');
    expect(getAppIconConfig()).toBe(shown);
  });

  test('one load at a time, but for the start, which gives up on a backend that hangs', async () => {
    jest.useFakeTimers();
    const client = backend(
      (signal) =>
        new Promise((answer) => {
          signal.onabort = () => answer({ error: { message: 'aborted' } });
        }),
    );
    void loadAppConfig(client);
    void loadAppConfig(client);
    expect(client.from).toHaveBeenCalledTimes(1);
    void loadAppConfig(client, true);
    expect(client.from).toHaveBeenCalledTimes(2);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(store.getState()).toMatchObject({ isInitialized: true, isLoading: false });
  });

  test('a row of the wrong form is reported once', async () => {
    const reportMessage = jest.fn();
    setCrashReporter({
      reportMessage,
      reportException: jest.fn(),
      addBreadcrumb: jest.fn(),
      setUser: jest.fn(),
    });
    const client = answering(row('giveaway', {}), row('of_a_later_version', {}), { id: 5 });
    await loadAppConfig(client);
    await loadAppConfig(client);
    expect(reportMessage.mock.calls.map(([, { extra }]) => extra.row)).toEqual([
      'giveaway giveaway',
      'unreadable',
    ]);
    setCrashReporter(null);
  });
});
