import { tellNewStart } from '@/lib/newStart';
import { readLaunchOrigin } from '@/lib/platform/readLaunchOrigin';
import { mmkv } from '@/lib/storage';

import { getLaunchOrigin, isJsReloadLaunch, readRestorableHrefForThisLaunch } from './launch';
import { markJsReloadPending, persistRestorableHref } from './route-state';

jest.mock('@/lib/platform/readLaunchOrigin', () => ({ readLaunchOrigin: jest.fn() }));

test.each([
  ['user-terminated', 'user-terminated'],
  ['something new', 'unavailable'],
  [undefined, 'unavailable'],
])('a shell that says %p means %p', (said, origin) => {
  jest.mocked(readLaunchOrigin).mockReturnValue(said);
  expect(getLaunchOrigin()).toBe(origin);
});

test('a shell that fails says nothing', () => {
  jest.mocked(readLaunchOrigin).mockImplementation(() => {
    throw new Error('no shell');
  });
  expect(getLaunchOrigin()).toBe('unavailable');
});

test('the marker of a reload counts for this launch, whoever asks first', () => {
  jest.mocked(readLaunchOrigin).mockReturnValue('fresh');
  markJsReloadPending(mmkv);
  expect(isJsReloadLaunch()).toBe(true);
  expect(mmkv.getAllKeys()).toEqual([]);
  persistRestorableHref(mmkv, '/hot');
  expect(readRestorableHrefForThisLaunch()).toBe('/hot');

  tellNewStart(11);
  expect(isJsReloadLaunch()).toBe(false);
});
