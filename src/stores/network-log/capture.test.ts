/* eslint-disable @typescript-eslint/no-require-imports */
import { NETWORK_LOG_KEYS } from '@/lib/network-log/keys';

const FAILED = {
  endpoint: '/deals?token=secret',
  baseUrl: 'https://api.test',
  method: 'GET',
  duration: 5,
  attempt: 1,
  status: 500,
  success: false,
  errorMessage: 'HTTP 500: Oops - private',
  requestBody: 'private',
};
const ON = JSON.stringify({ enabled: true, userHasSetEnabled: true, captureBodies: true, bufferLimit: 500 });
const ENTRY = { id: '1', endpoint: '/a', method: 'GET', timestamp: 1 };
const BUFFER = JSON.stringify([ENTRY, null, { id: 2 }, { ...ENTRY, errorMessage: {} }]);

/** A new process on a phone that holds this. */
function start(stored: Partial<Record<keyof typeof NETWORK_LOG_KEYS, string>>) {
  jest.resetModules();
  const { mmkv } = require('@/lib/storage') as typeof import('@/lib/storage');
  mmkv.clearAll();
  for (const [name, text] of Object.entries(stored)) mmkv.set(NETWORK_LOG_KEYS[name as 'owner'], text);
  const capture = require('./capture') as typeof import('./capture');
  const { emitRequestEvent } = require('@korvanta/utils/logger') as typeof import('@korvanta/utils/logger');
  capture.installNetworkLogCapture();
  return {
    ...capture,
    mmkv,
    request: (times = 1) => Array.from({ length: times }, () => emitRequestEvent(FAILED)),
    buffer: (require('./buffer-store') as typeof import('./buffer-store')).useNetworkLogBufferStore.getState,
    settings: (require('./settings-store') as typeof import('./settings-store')).useNetworkLoggerStore
      .getState,
  };
}

beforeEach(() => void jest.useFakeTimers());

test('a burst is written once, without bodies or credentials', () => {
  const { request, mmkv, buffer } = start({ settings: ON, owner: 'ada' });
  const written = jest.fn();
  mmkv.addOnValueChangedListener(written);
  request(10);
  jest.runOnlyPendingTimers();
  expect(written).toHaveBeenCalledTimes(1);
  expect(buffer().entries[9]).toMatchObject({ requestBody: 'private' });
  expect(mmkv.getString(NETWORK_LOG_KEYS.buffer)).not.toMatch(/private|secret/);
});

test('a lower limit cuts at once, and clearing overtakes a pending save', () => {
  const { request, mmkv, buffer, settings } = start({ settings: ON, owner: 'ada' });
  request(300);
  settings().setBufferLimit(50);
  expect(buffer().entries).toHaveLength(50);
  buffer().clear();
  jest.runOnlyPendingTimers();
  expect(mmkv.getString(NETWORK_LOG_KEYS.buffer)).toBe('[]');
});

test.each([
  ['its owner', 'ada', BUFFER, 'ada', 1, true],
  ['a guest who signs in', 'guest', BUFFER, 'ada', 1, true],
  ['another account', 'ada', BUFFER, 'mia', 0, false],
  ['a guest after an account', 'ada', BUFFER, null, 0, false],
  ['a log without an owner', undefined, BUFFER, 'ada', 0, true],
  ['a damaged log', 'ada', '[{', 'ada', 0, true],
])('what comes back for %s', (_, owner, stored, account, count, enabled) => {
  const app = start({ settings: ON, buffer: stored, ...(owner && { owner }) });
  app.syncNetworkLogAccount(account);
  expect([app.buffer().entries.length, app.settings().enabled]).toEqual([count, enabled]);
});

test.each(['{', '{"enabled":true,"bufferLimit":300}'])('settings %s capture nothing', (stored) => {
  const { request, buffer, settings } = start({ settings: stored });
  request();
  expect([buffer().entries, settings().bufferLimit]).toEqual([[], 200]);
});
