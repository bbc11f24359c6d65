import { MemoryKeyValueStore } from '@/lib/platform/MemoryKeyValueStore';

import {
  clearInvalidRevylTestRuntimeState,
  isRevylTestRuntime,
  persistCurrentRevylOtaShell,
} from './runtime';
import {
  isRevylTestBuild,
  parseRevylAuthBypassUrl,
  parseRevylTabBurstQuery,
  planRevylTabBurst,
  REVYL_OTA_CHANNEL_OVERRIDE_KEY,
  REVYL_OTA_SHELL_MARKER_KEY,
} from './testHooks';

const STORE_BUILD = { isDev: false, envFlag: null, otaShellFlag: null };
const THIS_BUILD = { applicationId: 'app', nativeBuildVersion: '7', runtimeVersion: '1.0' };
const MARKER = '["app","7","1.0"]';

test.each([
  ['a store build', STORE_BUILD, false],
  ['a development build', { ...STORE_BUILD, isDev: true }, true],
  ['a flag in capitals', { ...STORE_BUILD, envFlag: 'TRUE' }, false],
  ['a shell', { ...STORE_BUILD, otaShellFlag: 'true' }, true],
])('%s is a test build: %p', (_, flags, expected) => {
  expect(isRevylTestBuild(flags)).toBe(expected);
});

test.each([
  ['its own bundle', true, MARKER, STORE_BUILD, false],
  ['its own bundle in a shell', true, undefined, { ...STORE_BUILD, otaShellFlag: 'true' }, true],
  ['an update in a marked build', false, MARKER, STORE_BUILD, true],
  ['an update in an unmarked build', false, undefined, { ...STORE_BUILD, otaShellFlag: 'true' }, false],
  ['an update in another build', false, '["app","6","1.0"]', STORE_BUILD, false],
])('%s is a test run', (_, isEmbeddedLaunch, marker, flags, expected) => {
  const storage = new MemoryKeyValueStore();
  if (marker) storage.set(REVYL_OTA_SHELL_MARKER_KEY, marker);
  expect(isRevylTestRuntime({ ...flags, ...THIS_BUILD, isEmbeddedLaunch, storage })).toBe(expected);
});

test('a marked build keeps its marker; another one forgets it with the channel that the proof had set', () => {
  const storage = new MemoryKeyValueStore();
  const setUpdateRequestHeadersOverride = jest.fn();
  const shell = { ...STORE_BUILD, ...THIS_BUILD, otaShellFlag: 'true', isEmbeddedLaunch: true, storage };
  expect(persistCurrentRevylOtaShell(shell)).toBe(true);
  expect(storage.getString(REVYL_OTA_SHELL_MARKER_KEY)).toBe(MARKER);
  storage.set(REVYL_OTA_CHANNEL_OVERRIDE_KEY, 'staging');

  clearInvalidRevylTestRuntimeState({ ...shell, setUpdateRequestHeadersOverride });
  expect(storage.getAllKeys()).toHaveLength(2);
  clearInvalidRevylTestRuntimeState({ ...shell, otaShellFlag: null, setUpdateRequestHeadersOverride });
  expect(storage.getAllKeys()).toEqual([]);
  expect(setUpdateRequestHeadersOverride).toHaveBeenCalledWith(null);

  storage.set(REVYL_OTA_CHANNEL_OVERRIDE_KEY, 'chosen by hand');
  clearInvalidRevylTestRuntimeState({ ...shell, otaShellFlag: null, setUpdateRequestHeadersOverride });
  expect(storage.getAllKeys()).toEqual([REVYL_OTA_CHANNEL_OVERRIDE_KEY]);
});

test.each([
  [
    'korvanta://revyl-auth?email=+a%40b.c+&password=x',
    true,
    { status: 'accepted', email: 'a@b.c', password: 'x', redirect: '/(tabs)/home' },
  ],
  [
    'korvanta://revyl-auth?email=a&password=x&redirect=/(tabs)/home/',
    true,
    { status: 'rejected', reason: 'redirect-not-allowed' },
  ],
  ['korvanta://revyl-auth?email=%20', true, { status: 'rejected', reason: 'missing-email' }],
  ['korvanta://revyl-auth', false, { status: 'disabled' }],
  ['korvanta://REVYL-AUTH', true, { status: 'ignored' }],
  ['no link', true, { status: 'ignored' }],
])('the sign-in link %s, allowed: %p', (link, enabled, result) => {
  expect(parseRevylAuthBypassUrl(link, enabled)).toEqual(result);
});

test.each([
  [undefined, '', 12, 40],
  ['0', '1000', 1, 250],
  ['7.9', '0.5', 7, 1],
  ['31', 'soon', 30, 40],
  [' ', '0x10', 1, 16],
])('taps %p every %p', (taps, interval, count, intervalMs) => {
  const plan = planRevylTabBurst(parseRevylTabBurstQuery(taps, interval));
  expect(plan.names).toHaveLength(count);
  expect(plan.intervalMs).toBe(intervalMs);
  expect(plan.names[0]).toBe('home');
});
