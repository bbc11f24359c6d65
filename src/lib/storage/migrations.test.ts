import AsyncStorage from '@react-native-async-storage/async-storage';

import { migrateFromAsyncStorageIfNeeded, migrateOnboardingKeys, mmkv } from '@/lib/storage';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

const OLD_COMPLETED = 'onboarding_flow:is_completed:true';
const COMPLETED = 'onboarding_flow:is_completed';
const RESULTS = 'onboarding_flow:results';

const analytics = { track: jest.fn(), registerProperties: jest.fn() };
const reportException = jest.fn();
const reportMessage = jest.fn();
jest.spyOn(console, 'error').mockImplementation();

beforeEach(async () => {
  mmkv.clearAll();
  await AsyncStorage.clear();
  jest.clearAllMocks();
  setCrashReporter({ reportException, reportMessage, addBreadcrumb: jest.fn(), setUser: jest.fn() });
});

describe('moving the store of earlier versions', () => {
  test('happens once, and leaves newer values alone', async () => {
    await AsyncStorage.multiSet([
      ['session', 'spent'],
      ['likes', '[1]'],
    ]);
    mmkv.set('session', 'refreshed');

    await expect(migrateFromAsyncStorageIfNeeded(analytics)).resolves.toEqual({
      migrated: true,
      keysCount: 2,
      alreadyMigrated: false,
    });
    expect(mmkv.getString('session')).toBe('refreshed');
    expect(mmkv.getString('likes')).toBe('[1]');
    expect(analytics.track).toHaveBeenCalledWith(
      'storage_migrated_to_mmkv',
      expect.objectContaining({ keys_migrated: 2, is_fresh_install: false }),
    );

    await expect(migrateFromAsyncStorageIfNeeded(analytics)).resolves.toMatchObject({
      alreadyMigrated: true,
    });
    expect(analytics.track).toHaveBeenCalledTimes(1);
    expect(analytics.registerProperties).toHaveBeenLastCalledWith({
      storage_backend: 'mmkv',
      mmkv_migrated: true,
      migration_date: null,
    });
  });

  test('counts an empty store as a fresh install', async () => {
    await migrateFromAsyncStorageIfNeeded(analytics);
    expect(analytics.track.mock.lastCall[1]).toMatchObject({ keys_migrated: 0, is_fresh_install: true });
  });

  test('is tried again after a failure', async () => {
    await AsyncStorage.setItem('likes', '[1]');
    jest.mocked(AsyncStorage.multiGet).mockRejectedValueOnce(new Error('broken'));
    await expect(migrateFromAsyncStorageIfNeeded()).resolves.toMatchObject({ migrated: false });
    await expect(migrateFromAsyncStorageIfNeeded()).resolves.toMatchObject({ migrated: true, keysCount: 1 });
  });
});

describe('moving the onboarding keys', () => {
  test('lets the old value win, and runs once', async () => {
    mmkv.set(OLD_COMPLETED, 'true');
    mmkv.set(COMPLETED, 'false');
    await AsyncStorage.setItem(`${RESULTS}:true`, '{}');

    await migrateOnboardingKeys();
    expect(mmkv.getString(COMPLETED)).toBe('true');
    expect(mmkv.getString(RESULTS)).toBe('{}');
    expect(mmkv.contains(OLD_COMPLETED)).toBe(false);

    mmkv.set(COMPLETED, 'false');
    await migrateOnboardingKeys();
    expect(mmkv.getString(COMPLETED)).toBe('false');
    expect(reportMessage).not.toHaveBeenCalled();

    mmkv.set(OLD_COMPLETED, 'true');
    await migrateOnboardingKeys();
    expect(reportMessage).toHaveBeenCalledTimes(1);
    expect(mmkv.getString(COMPLETED)).toBe('true');
  });

  test('reports a failure with the old flag and no other stored value', async () => {
    mmkv.set(OLD_COMPLETED, 'true');
    mmkv.set(`${RESULTS}:true`, 'private answers');
    mmkv.set(COMPLETED, 'private value');
    const { set } = mmkv;
    const spy = jest
      .spyOn(mmkv, 'set')
      .mockImplementation((key, value) => key.startsWith('__') && set.call(mmkv, key, value));
    await migrateOnboardingKeys();
    spy.mockRestore();

    const [, details] = reportException.mock.lastCall;
    expect(details.extra).toMatchObject({ migratedKeys: 0, oldIsCompleted: 'true', oldResults: 'present' });
    expect(JSON.stringify(details)).not.toContain('private');
    expect(mmkv.getString('__onboarding_keys_migrated__')).toBe('true');
  });
});
