import { legacyStore } from '@/lib/platform/legacyStore';
import { secureStore } from '@/lib/platform/secureStore';
import { mmkv, storage } from '@/lib/storage';

import { sessionStorage } from './sessionStorage';

const NAME = 'sb-project-auth-token';
const SESSION = '{"access_token":"secret","user":{"id":"zoë"}}';

/** The module as the next start of the app loads it, over the same stores. */
function afterRestart(): typeof sessionStorage {
  let restarted = sessionStorage;
  jest.isolateModules(() => {
    jest.doMock('@/lib/storage', () => ({ storage }));
    jest.doMock('@/lib/platform/secureStore', () => ({ secureStore }));
    restarted = jest.requireActual('./sessionStorage').sessionStorage;
  });
  return restarted;
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

test('a session is encrypted on the device and readable after a restart', async () => {
  await sessionStorage.setItem(NAME, SESSION);

  expect(mmkv.getString(NAME)).not.toContain('secret');
  await expect(sessionStorage.getItem(NAME)).resolves.toBe(SESSION);
  expect(await afterRestart().getItem(NAME)).toBe(SESSION);
});

test('a session that an earlier version kept in the clear is read once and encrypted', async () => {
  mmkv.set(NAME, SESSION);
  const forgetLegacyCopy = jest.spyOn(legacyStore, 'removeItem');

  await expect(sessionStorage.getItem(NAME)).resolves.toBe(SESSION);

  expect(mmkv.getString(NAME)).not.toContain('secret');
  expect(forgetLegacyCopy).toHaveBeenCalledWith(NAME);
  expect(await afterRestart().getItem(NAME)).toBe(SESSION);
});

test('a newer session is not replaced by the clear one that is being encrypted', async () => {
  mmkv.set(NAME, SESSION);
  const reading = sessionStorage.getItem(NAME);
  await Promise.all([reading, sessionStorage.setItem(NAME, '{"access_token":"newer"}')]);

  await expect(sessionStorage.getItem(NAME)).resolves.toBe('{"access_token":"newer"}');
});

test.each([
  ['altered', (sealed: string) => `${sealed.slice(0, -1)}${sealed.endsWith('0') ? '1' : '0'}`],
  ['cut off', (sealed: string) => sealed.slice(0, 20)],
])('a session that was %s counts as none', async (_, damage) => {
  await sessionStorage.setItem(NAME, SESSION);
  mmkv.set(NAME, damage(mmkv.getString(NAME) ?? ''));

  await expect(sessionStorage.getItem(NAME)).resolves.toBeNull();
});

test('a session whose key is gone counts as none, and the next sign-in works', async () => {
  await sessionStorage.setItem(NAME, SESSION);
  await secureStore.removeItem('session-key');
  const restarted = afterRestart();

  await expect(restarted.getItem(NAME)).resolves.toBeNull();
  await restarted.setItem(NAME, SESSION);
  expect(await afterRestart().getItem(NAME)).toBe(SESSION);
});
