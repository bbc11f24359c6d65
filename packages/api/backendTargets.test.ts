import type * as Constants from '@korvanta/constants';

import type * as Targets from './backendTargets';
import type { FlagsClient } from './backendUrlFlag';

const NEWEST = 'https://newest.test';
const GATEWAY = 'https://gateway.test';

/** The module as a build with these settings has it. */
function load({ dealsUrl = GATEWAY, isDevelopment = false } = {}): typeof Targets {
  let targets: typeof Targets | undefined;
  jest.isolateModules(() => {
    jest.doMock('@korvanta/constants', () => ({
      ...jest.requireActual<typeof Constants>('@korvanta/constants'),
      API_GATEWAY_URL: GATEWAY,
      NEWEST_VANDRELL_URL: NEWEST,
      DEALS_API_BASE_URL: dealsUrl,
      PREVIEW_BACKEND_URL_TEMPLATE: 'https://pr-{number}-preview.shop.test',
    }));
    jest.doMock('./build', () => ({ isDevelopment: () => isDevelopment, isNative: true }));
    targets = jest.requireActual<typeof Targets>('./backendTargets');
  });
  return targets!;
}

test('names that are no target give the default one', () => {
  const { resolveBackendUrls, isBackendUrlVariant, BACKEND_URL_MAP } = load();
  expect(isBackendUrlVariant('API')).toBe(false);
  expect(isBackendUrlVariant('toString')).toBe(false);
  expect(resolveBackendUrls('API').primaryUrl).toBe(NEWEST);
  expect(resolveBackendUrls('api')).toEqual({ primaryUrl: GATEWAY, fallbackUrl: NEWEST });
  expect(load({ isDevelopment: true }).DEFAULT_BACKEND_URL_VARIANT).toBe('staging');
  expect(Object.keys(BACKEND_URL_MAP)).toEqual(['api', 'newest', 'staging', 'blue', 'green']);
});

test.each([
  [GATEWAY, null, null],
  [NEWEST, null, null],
  ['https://pr-0042-preview.shop.test', 'https://pr-0042-preview.shop.test', 42],
  ['https://else.test', 'https://else.test', null],
])('a build for %s', (dealsUrl, custom, pullRequest) => {
  const targets = load({ dealsUrl });
  expect(targets.PRIMARY_API_URL).toBe(dealsUrl);
  expect(targets.customEnvApiUrl()).toBe(custom);
  expect(targets.envPreviewBackendPrNumber()).toBe(pullRequest);
});

test.each([
  ['https://pr-7-preview.shop.test', true, true],
  ['https://pr-7-preview.shop.test/', false, false],
  ['https://pr-7-preview.shop.test:80', false, false],
  ['http://pr-7-preview.shop.test', false, false],
  ['https://pr-x-preview.shop.test', false, false],
  ['https://pr-7-previewXshop.test', false, false],
  ['http://localhost:8080', false, true],
  ['http://localhost', false, false],
])('%s as the address of a backend', (url, inRelease, inDevelopment) => {
  const release = load();
  expect(release.isAllowedBackendUrl(url)).toBe(inRelease);
  expect(load({ isDevelopment: true }).isAllowedBackendUrl(url)).toBe(inDevelopment);
  expect(release.resolveBackendBaseUrl(url)).toBe(inRelease ? url : release.PRIMARY_API_URL);
});

test('the flag moves a client on every load, unless an override is in force', () => {
  const { applyBackendUrlFlag } = jest.requireActual<typeof import('./backendUrlFlag')>('./backendUrlFlag');
  const { resolveBackendUrls } = jest.requireActual<typeof Targets>('./backendTargets');
  let value: unknown;
  let onLoad = () => {};
  const flags: FlagsClient = {
    onFeatureFlags: (callback) => {
      onLoad = callback;
      return () => {};
    },
    getFeatureFlag: () => value,
  };
  const client = { updateConfig: jest.fn() };
  const onApplied = jest.fn();
  let isOverridden = false;
  applyBackendUrlFlag(flags, client, () => isOverridden, onApplied);
  for (value of [true, 'unknown', undefined]) onLoad();
  expect(client.updateConfig).not.toHaveBeenCalled();

  value = 'blue';
  onLoad();
  isOverridden = true;
  onLoad();
  expect(client.updateConfig.mock.calls).toEqual([[resolveBackendUrls('blue')]]);
  expect(onApplied.mock.calls).toEqual([['blue']]);
});
