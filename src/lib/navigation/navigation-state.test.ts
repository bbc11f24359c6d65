import { logger } from '@/lib/logger';

import { acquireNavigationLock, releaseNavigationLock, runWithNavigationLock } from './navigation-lock';
import { NavigationStateService } from './navigation-state';

describe('the readiness queue', () => {
  it('runs what waited in order, once, after the caller has returned', async () => {
    const log = jest.spyOn(logger, 'error').mockImplementation(() => {});
    const queue = new NavigationStateService();
    const ran: string[] = [];
    queue.runWhenReady(() => ran.push('first'));
    queue.runWhenReady(() => {
      throw new Error('broken');
    });
    queue.runWhenReady(() => ran.push('third'));

    queue.markReady();
    queue.markReady();
    queue.runWhenReady(() => ran.push('late'));
    expect(ran).toEqual([]);
    await Promise.resolve();
    expect(ran).toEqual(['first', 'third', 'late']);
    expect(log).toHaveBeenCalledTimes(1);
  });
});

describe('the navigation lock', () => {
  beforeEach(() => {
    jest.useFakeTimers({ now: 1_000_000 });
    releaseNavigationLock();
  });
  afterEach(() => jest.useRealTimers());

  test.each([
    ['a second tap within the window', 699, false],
    ['a tap after it', 700, true],
    ['a clock that was set back', -5_000, true],
  ])('%s', (_, elapsed, taken) => {
    expect(acquireNavigationLock()).toBe(true);
    expect(acquireNavigationLock(700, 'another key')).toBe(true);
    jest.setSystemTime(1_000_000 + elapsed);
    expect(acquireNavigationLock()).toBe(taken);
  });

  it('lets through what runs under it, such as a row that opens a page', () => {
    const open = jest.fn();
    const press = () => runWithNavigationLock(() => void runWithNavigationLock(open));
    expect([press(), press()]).toEqual([true, false]);
    expect(open).toHaveBeenCalledTimes(1);
  });

  it('is freed by a navigation that throws', () => {
    const broken = () => {
      throw new Error('no such screen');
    };
    expect(() => runWithNavigationLock(broken)).toThrow('no such screen');
    expect(runWithNavigationLock(() => {})).toBe(true);
    expect(runWithNavigationLock(() => {})).toBe(false);
  });
});
