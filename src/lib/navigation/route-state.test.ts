import { MemoryKeyValueStore } from '@/lib/platform/MemoryKeyValueStore';

import { buildRestorableHref } from './restorableHref';
import {
  chooseInitialRoute,
  consumeJsReloadPending,
  LAST_ROUTE_STATE_KEY,
  markJsReloadPending,
  persistRestorableHref,
  readRestorableHref,
  readRestorableHrefForLaunch,
  shouldRestorePersistedHref,
} from './route-state';

const DAY = 86_400_000;
const NOW = 1_800_000_000_000;

test.each([
  ['/deal/B01', [], { from: 'home', id: ['1', '2'] }, '/deal/B01?from=home&id=1&id=2'],
  ['/deal/B01', [], { screen: 'x', fromNotification: '1', id: '5' }, '/deal/B01?id=5'],
  ['/deal/B01', ['deal', '[asin]'], { asin: 'B01', from: 'home' }, '/deal/B01?from=home'],
  ['/deal/B01', [], { ACCESS_TOKEN: 'x' }, null],
  ['/deal/B01', [], { '#': 'access_token=abc&type=recovery' }, null],
  ['/deal/B01', [], { '#': 'reviews' }, '/deal/B01?%23=reviews'],
  ['/reset-password', ['(profile)', 'reset-password'], {}, null],
  ['/storage', ['(dev)', 'storage'], {}, null],
  ['/deal/a?b', ['deal', '[asin]'], { asin: 'a?b' }, '/deal/a%3Fb'],
  ['/nowhere', ['+not-found'], {}, null],
  ['/deal/_', [], { backPath: '/collection?token_hash=x' }, null],
  ['/promo-codes', [], { code: 'SAVE20' }, '/promo-codes?code=SAVE20'],
  ['/fashion/browse', [], { path: 'men' }, '/fashion/browse?path=men'],
  ['/administrator', [], {}, '/administrator'],
  ['/admin/memory', [], {}, null],
  ['//elsewhere.example', [], {}, null],
  ['/a\\b', [], {}, null],
  [`/${'a'.repeat(4095)}`, [], {}, `/${'a'.repeat(4095)}`],
  [`/${'a'.repeat(4096)}`, [], {}, null],
])('of %.40s %p %p is kept: %.40s', (path, segments, params, href) => {
  expect(buildRestorableHref(path, segments, params)).toBe(href);
});

test.each([
  ['a day old', DAY, '/deal/B01?id=5'],
  ['older than a day', DAY + 1, null],
  ['from the future', -1, null],
])('a route that is %s', (_, age, href) => {
  const store = new MemoryKeyValueStore();
  persistRestorableHref(store, '/deal/B01?id=5&state=x', { now: NOW });
  expect(readRestorableHref(store, NOW + age)).toBe(href);
  expect(store.contains(LAST_ROUTE_STATE_KEY)).toBe(href !== null);
});

test('a damaged record counts as none', () => {
  const store = new MemoryKeyValueStore();
  for (const damaged of ['{', 'null', '{"href":7}', '{"href":"/top","persistedAt":"1"}']) {
    store.set(LAST_ROUTE_STATE_KEY, damaged);
    expect(readRestorableHref(store)).toBeNull();
  }
});

test.each([
  ['fresh', {}, false],
  ['user-terminated', { currentRuntimeId: 'old' }, false],
  ['user-terminated', { currentRuntimeId: 'new' }, true],
  ['fresh', { isJsReload: true }, true],
  ['system-recreated', {}, true],
  ['unavailable', {}, true],
] as const)('a %s launch with %p reopens the route: %p', (origin, options, restored) => {
  const store = new MemoryKeyValueStore();
  persistRestorableHref(store, '/top', { now: NOW, runtimeId: 'old' });
  expect(readRestorableHrefForLaunch(store, origin, NOW, options)).toBe(restored ? '/top' : null);
  expect(store.contains(LAST_ROUTE_STATE_KEY)).toBe(restored);
});

test('the mark of a reload counts once, and for five minutes', () => {
  const store = new MemoryKeyValueStore();
  markJsReloadPending(store, NOW);
  expect(consumeJsReloadPending(store, NOW + 300_000)).toBe(true);
  expect(consumeJsReloadPending(store, NOW + 300_000)).toBe(false);
  markJsReloadPending(store, NOW);
  expect(consumeJsReloadPending(store, NOW + 300_001)).toBe(false);
});

test('the first screen: a link, then a notification, then the last place, then home', () => {
  const parse = (url: string) => `parsed ${url}`;
  expect(chooseInitialRoute('link', '/top', parse, true)).toBe('parsed link');
  expect(chooseInitialRoute(null, '/top', parse, true)).toBe('/(tabs)/home');
  expect(chooseInitialRoute(null, '/top', parse)).toBe('/top');
  expect(chooseInitialRoute(null, null, parse)).toBe('/(tabs)/home');
});

test.each([
  ['/home', null, '/deal/B01', false, true],
  ['/top', null, '/deal/B01', false, false],
  ['/home', 'korvanta://top', '/deal/B01', false, false],
  ['/home', 'korvanta://expo-development-client/?url=x', '/deal/B01', false, true],
  ['/home', null, '/home?x=1', false, false],
  ['/home', null, '/deal/B01', true, false],
])('at %s, started by %s, back to %s: notification %p', (path, link, href, pending, restore) => {
  expect(shouldRestorePersistedHref(path, link, href, pending)).toBe(restore);
});
