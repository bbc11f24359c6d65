/*
 * Drives the real store against real storage and the real API client, and checks three things
 * together: the store's state, the client's addresses and the stored choice. Only the build's own
 * address, the running update's id and `fetch` are replaced. Every test begins with empty storage
 * and the client on the `api` addresses, because `initialize` works from what is stored and from
 * where the client already points.
 */
import { mmkv } from '@/lib/storage';
import { apiClient, BACKEND_URL_MAP, previewBackendUrl } from '@korvanta/api';

import { useBackendEnvironmentStore as store } from './backend-environment-store';

const KEY = 'admin:backend_environment';
/**
 * The tests look only at whether this key is still there, which tells if the deal caches were
 * cleared.
 */
const CACHED = 'homeDealsLastPage:US';
const preview = previewBackendUrl(7);
/**
 * Jest lifts `jest.mock` calls above the other statements and lets their factories refer to outer
 * variables only when the name begins with `mock`. Both values are read at call time, so a test
 * can change them midway.
 */
let mockBundleUrl: string | null = null;
let mockUpdateId: string | null = null;

jest.mock('@korvanta/api', () => ({
  ...jest.requireActual('@korvanta/api'),
  customEnvApiUrl: () => mockBundleUrl,
}));
jest.mock('@/lib/platform/updates', () => ({
  runningUpdate: {
    get updateId() {
      return mockUpdateId;
    },
  },
}));

const addresses = () => {
  const { primaryUrl, fallbackUrl } = apiClient.getConfig();
  return { primaryUrl, fallbackUrl };
};
const addressesOf = (variant: keyof typeof BACKEND_URL_MAP) => {
  const { primaryUrl, fallbackUrl } = BACKEND_URL_MAP[variant];
  return { primaryUrl, fallbackUrl };
};
const staging = BACKEND_URL_MAP.staging.primaryUrl;

beforeEach(() => {
  // The health of a preview backend.
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  mockBundleUrl = null;
  mockUpdateId = null;
  mmkv.clearAll();
  // `true` replaces the whole state instead of merging into it. The initial state holds the
  // actions too, so they survive.
  store.setState(store.getInitialState(), true);
  apiClient.updateConfig(addressesOf('api'));
});

test.each([
  ['nothing', undefined, addressesOf('api'), { environment: 'api', hasOverride: false }],
  ['a named backend', 'blue', addressesOf('blue'), { environment: 'blue', hasOverride: true }],
  [
    'a preview',
    `preview:${preview}`,
    { primaryUrl: preview, fallbackUrl: staging },
    { previewUrl: preview, hasOverride: true },
  ],
  ['a foreign address', 'preview:https://evil.example', addressesOf('api'), { hasOverride: false }],
])('a start after an admin chose %s', (_, stored, expected, state) => {
  if (stored) mmkv.set(KEY, stored);
  store.getState().initialize();
  expect(addresses()).toEqual(expected);
  expect(store.getState()).toMatchObject({ ...state, isInitialized: true });
  // The key must be in storage exactly when an override is reported. In the last row this shows
  // that a refused address is also removed, so the next start does not meet it again.
  expect(mmkv.contains(KEY)).toBe(state.hasOverride);
});

test('a real change of backend forgets the deals, choosing the same one again does not', async () => {
  store.getState().initialize();
  mmkv.set(CACHED, 'x');
  await store.getState().setEnvironment('api');
  // Choosing the backend already in use still stores it as an override, although no cache is
  // cleared.
  expect(mmkv.getString(KEY)).toBe('api');
  expect(mmkv.contains(CACHED)).toBe(true);

  // Not awaited at first: an async method runs synchronously up to its first `await`, so the
  // client must have the new addresses before the caches are gone.
  const switching = store.getState().setEnvironment('green');
  expect(addresses()).toEqual(addressesOf('green'));
  await switching;
  expect(mmkv.contains(CACHED)).toBe(false);
});

// The rows are a foreign host, a preview address with a path added, and one that differs only in
// its scheme.
test.each(['https://evil.example', `${preview}/path`, preview.replace('http:', 'https:')])(
  'no other address passes for a preview backend: %s',
  async (url) => {
    await store.getState().setPreviewBackend(url);
    expect(addresses()).toEqual(addressesOf('api'));
    expect(mmkv.getAllKeys()).toEqual([]);
  },
);

test('the flag is followed unless an admin has chosen', async () => {
  const { clearOverride, setPreviewBackend, syncFromFlag } = store.getState();
  syncFromFlag('blue');
  expect(store.getState().environment).toBe('blue');
  await setPreviewBackend(preview);
  syncFromFlag('green');
  // The preview leaves `environment` at `blue`, the last named backend, and the override keeps the
  // flag's `green` out.
  expect(store.getState()).toMatchObject({ environment: 'blue', previewUrl: preview });

  // With no address of the build's own, clearing adopts the flag value it is given and moves the
  // client there as well, which `syncFromFlag` does not do.
  await clearOverride('green');
  expect(store.getState()).toMatchObject({ environment: 'green', previewUrl: null, hasOverride: false });
  expect(addresses()).toEqual(addressesOf('green'));
  expect(mmkv.contains(KEY)).toBe(false);
});

test('each update of a build with its own backend drops an older choice once', () => {
  mockBundleUrl = preview;
  // Acts out a restart with an older choice stored. Storage is not cleared in between, so the
  // record of the last update that dropped a choice carries over from one start to the next.
  const start = () => {
    store.setState(store.getInitialState(), true);
    apiClient.updateConfig({ primaryUrl: preview, fallbackUrl: staging });
    mmkv.set(KEY, 'blue');
    store.getState().initialize();
    return store.getState().autoSwitchedToBundleDefault;
  };
  // The first start drops `blue` and records the update. The second finds that update recorded and
  // keeps `blue`.
  expect([start(), start()]).toEqual([preview, null]);
  expect(store.getState().environment).toBe('blue');
  mockUpdateId = 'next';
  expect(start()).toBe(preview);
  expect(addresses().primaryUrl).toBe(preview);
});
