/* eslint-disable @typescript-eslint/no-require-imports */
let mockHasLink = false;
jest.mock('@/lib/platform/launchLink', () => ({ hasLaunchLink: () => mockHasLink }));
jest.mock('@/lib/platform/readLaunchOrigin', () => ({ readLaunchOrigin: () => 'system-recreated' }));

const storage = () => require('@/lib/storage') as typeof import('@/lib/storage');
const routes = () => require('@/lib/navigation/route-state') as typeof import('@/lib/navigation/route-state');

test.each<[string, () => unknown, boolean]>([
  ['nothing asked for', () => {}, true],
  ['a link that the router has not heard of yet', () => (mockHasLink = true), false],
  ['a page to come back to', () => routes().persistRestorableHref(storage().mmkv, '/top'), false],
  ['a reload by the app', () => routes().markJsReloadPending(storage().mmkv), false],
  [
    'a link kept over a recovery',
    () => storage().mmkv.set('ota_recovery_deep_link', 'korvanta://top'),
    false,
  ],
  [
    'a link that waits for its market',
    () =>
      storage().appPreferencesMmkv.set(
        require('@/stores/marketplace-store/records').MARKET_RECORDS.PENDING_LINK,
        '/top',
      ),
    false,
  ],
])('%s', (_, prepare, isHome) => {
  jest.resetModules();
  mockHasLink = false;
  prepare();
  expect(require('./startsAtHome').startsAtHome()).toBe(isHome);
});
