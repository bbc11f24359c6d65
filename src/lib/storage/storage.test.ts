import AsyncStorage from '@react-native-async-storage/async-storage';

import { clearAllDealCaches } from '@/lib/dealCaches';
import { appPreferencesMmkv, clearSessionStorage, mmkv, storage } from '@/lib/storage';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

const reportException = jest.fn();
const log = jest.spyOn(console, 'error').mockImplementation();

beforeEach(async () => {
  mmkv.clearAll();
  await AsyncStorage.clear();
  jest.clearAllMocks();
  setCrashReporter({
    reportException,
    reportMessage: jest.fn(),
    addBreadcrumb: jest.fn(),
    setUser: jest.fn(),
  });
});

test('a value of an earlier version is found until its store has moved, and copied on the way', async () => {
  await AsyncStorage.setItem('old', 'value');
  await expect(storage.getItem('old')).resolves.toBe('value');
  await expect(storage.getItem('old')).resolves.toBe('value');
  expect(AsyncStorage.getItem).toHaveBeenCalledTimes(1);
  await expect(storage.getItem('missing')).resolves.toBeNull();
  expect(mmkv.getAllKeys()).toEqual(['old']);

  mmkv.clearAll();
  mmkv.set('__mmkv_migrated_v1__', 'true');
  await expect(storage.getItem('old')).resolves.toBeNull();
  await expect(storage.multiGet(['old'])).resolves.toEqual([['old', null]]);
});

test('many values are read at once, in the order asked for', async () => {
  mmkv.set('new', '1');
  await AsyncStorage.setItem('old', '2');
  const keys = ['old', 'missing', 'new'];
  await expect(storage.multiGet(keys)).resolves.toEqual([
    ['old', '2'],
    ['missing', null],
    ['new', '1'],
  ]);
  expect(mmkv.getString('old')).toBe('2');

  mmkv.remove('old');
  jest.mocked(AsyncStorage.multiGet).mockRejectedValueOnce(new Error('broken'));
  await expect(storage.multiGet(keys)).resolves.toContainEqual(['old', null]);
});

test.each([
  ['auth_flow:last', 1],
  ['plain', 0],
])('an unreadable %s is absent and reported %d times', async (key, reports) => {
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('broken'));
  await expect(storage.getItem(key)).resolves.toBeNull();
  expect(reportException).toHaveBeenCalledTimes(reports);
});

test.each([
  ['onboarding_flow:results', ['write_verify', 'write']],
  ['Onboarding', []],
])('a write of %s that did not take', async (key, reportedAs) => {
  const set = jest.spyOn(mmkv, 'set').mockImplementation(() => {});
  const write = storage.setItem(key, 'private');
  if (reportedAs.length === 0) await write;
  else await expect(write).rejects.toThrow(`Storage write verification failed for key: ${key}`);
  set.mockRestore();

  expect(reportException.mock.calls.map(([, { tags }]) => tags.storage_operation)).toEqual(reportedAs);
  expect(JSON.stringify([reportException.mock.calls, log.mock.calls])).not.toContain('private');
});

test('keys are removed only while all of them hold what is expected', async () => {
  mmkv.set('a', '1');
  await expect(
    storage.multiRemoveIfValuesMatch([
      ['a', '1'],
      ['b', '2'],
    ]),
  ).resolves.toBe(false);
  expect(mmkv.getString('a')).toBe('1');
  await expect(
    storage.multiRemoveIfValuesMatch([
      ['a', '1'],
      ['b', null],
    ]),
  ).resolves.toBe(true);
  expect(mmkv.contains('a')).toBe(false);
});

test('what belongs to the phone, or to the next shopper, outlasts a shopper, and nothing else', async () => {
  const ofThePhone = [
    'onboarding_flow:is_completed',
    '__mmkv_migrated_v1__',
    'blog_reminder:spring',
    'food_deal_reminder:pizza',
    'last_handled_notification_id',
    'spin_popup_shown_date',
    'auth_flow:awaited_link:recovery',
  ];
  const ofTheShopper = ['history', 'spin_popup_admin_reset_date', 'auth_flow:awaited_link:google'];
  for (const key of [...ofThePhone, 'session of the next', ...ofTheShopper]) mmkv.set(key, 'true');
  appPreferencesMmkv.set('selected-market', 'DE');
  await AsyncStorage.setItem('old', 'value');

  await clearSessionStorage(['session of the next']);

  expect(mmkv.getAllKeys()).toEqual([...ofThePhone, 'session of the next']);
  expect(appPreferencesMmkv.getString('selected-market')).toBe('DE');
  await expect(AsyncStorage.getAllKeys()).resolves.toEqual([]);
});

test('a legacy store that cannot be emptied on sign-out is not read again', async () => {
  await AsyncStorage.setItem('session', 'of the last shopper');
  jest.mocked(AsyncStorage.clear).mockRejectedValueOnce(new Error('broken'));
  await clearSessionStorage();
  await expect(storage.getItem('session')).resolves.toBeNull();
});

test('clearing the deal caches takes the pages below them along', async () => {
  await expect(clearAllDealCaches()).resolves.toEqual({ totalKeys: 6, collectionSectionKeys: 0 });

  const caches = [
    'LIKED_DEALS_CACHE_V2:first-page-v1',
    'collection_section:slug:deals:page:1',
    'collections_cache-DE',
    'homeDealsLastPage:DE',
  ];
  for (const key of [...caches, 'DISLIKED_PRODUCTS_CACHE']) mmkv.set(key, '[]');
  await expect(clearAllDealCaches()).resolves.toEqual({ totalKeys: 10, collectionSectionKeys: 1 });
  expect(mmkv.getAllKeys()).toEqual(['DISLIKED_PRODUCTS_CACHE']);
});
