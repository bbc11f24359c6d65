import { JS_RELOAD_PENDING_KEY } from '@/lib/navigation/route-state';
import { reloadApp } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';

import {
  acquireOtaMutex,
  beginManualOtaFlow,
  endManualOtaFlow,
  releaseOtaMutex,
  setOtaReloadPending,
  tryAcquireOtaMutex,
} from './otaMutex';
import { reloadWithRestartRecovery } from './reload';
import {
  OTA_RELOAD_GUARD_KEY,
  readReloadGuard,
  scheduleReloadGuardRecovery,
  shouldTripReloadGuard,
} from './reloadGuard';
import { getStartupURL, OTA_PREVIEW_RECOVERY_GUARD_KEY, OTA_RECOVERY_DEEP_LINK_KEY } from './startupUrl';
import { appendOTALog, OTA_LOGS_KEY, readOTALogs } from './updateLog';

jest.mock('@/lib/platform/updates', () => ({
  runningUpdate: { updateId: null },
  reloadApp: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2026-03-01T10:00:00Z') });
  mmkv.clearAll();
});

describe('the update log', () => {
  test('keeps the newest 50 entries, newest first', () => {
    for (let index = 0; index <= 50; index++) appendOTALog(`event_${index}`, { index });
    appendOTALog('plain');
    expect(readOTALogs()).toHaveLength(50);
    expect(readOTALogs()[0]).toStrictEqual({ ts: '2026-03-01T10:00:00.000Z', event: 'plain' });
    expect(readOTALogs().at(-1)?.event).toBe('event_2');
  });

  test.each(['{"', '{}', 'null'])('goes on after damage: %s', (text) => {
    mmkv.set(OTA_LOGS_KEY, text);
    appendOTALog('first');
    expect(readOTALogs()).toMatchObject([{ event: 'first' }]);
  });
});

describe('the reload guard', () => {
  const guard = { target: 'T', from: 'R', count: 2 };

  test.each([
    ['T', 'R', true],
    ['T', 'other', false],
    ['other', 'R', false],
  ])('into %s from %s: %s', (target, running, isTripped) => {
    expect(shouldTripReloadGuard(guard, target, running)).toBe(isTripped);
    expect(shouldTripReloadGuard({ ...guard, count: 1 }, target, running)).toBe(false);
  });

  test('counts no attempt that ended without a restart', () => {
    const previous = JSON.stringify({ ...guard, count: 1 });
    mmkv.set(OTA_RELOAD_GUARD_KEY, JSON.stringify(guard));
    const onRecovered = jest.fn();
    scheduleReloadGuardRecovery(mmkv, previous, onRecovered);
    jest.advanceTimersByTime(9_999);
    expect(readReloadGuard()?.count).toBe(2);
    jest.advanceTimersByTime(1);
    expect(readReloadGuard()?.count).toBe(1);
    expect(onRecovered).toHaveBeenCalledTimes(1);
  });

  test.each(['{"', 'null', '{"target":"T","from":"R","count":"2"}'])('damage is no guard: %s', (text) => {
    mmkv.set(OTA_RELOAD_GUARD_KEY, text);
    expect(readReloadGuard()).toBeNull();
  });
});

test('update flows take turns, and none begins while a reload is pending', async () => {
  expect(tryAcquireOtaMutex()).toBe(true);
  const impatient = acquireOtaMutex(100);
  const first = beginManualOtaFlow();
  const second = beginManualOtaFlow();
  jest.advanceTimersByTime(100);
  expect(await impatient).toBe(false);

  setOtaReloadPending(true);
  releaseOtaMutex();
  expect(tryAcquireOtaMutex()).toBe(false);
  setOtaReloadPending(false);
  expect(await first).toBe(true);
  jest.advanceTimersByTime(7_900);
  expect(await second).toBe(false);

  endManualOtaFlow();
  expect(tryAcquireOtaMutex()).toBe(true);
  releaseOtaMutex();
});

describe('reloading', () => {
  const events = () => readOTALogs().map(({ event }) => event.replace('manual_reload_', ''));
  const hasMarker = () => mmkv.contains(JS_RELOAD_PENDING_KEY);

  test('tries twice when no restart follows', async () => {
    jest.mocked(reloadApp).mockResolvedValue();
    const reload = reloadWithRestartRecovery();
    await jest.advanceTimersByTimeAsync(9_999);
    expect(hasMarker()).toBe(true);
    expect(tryAcquireOtaMutex()).toBe(false);
    await jest.advanceTimersByTimeAsync(10_001);
    await reload;
    expect(events()).toEqual([
      'returned_without_restart',
      'starting',
      'returned_without_restart',
      'starting',
    ]);
    expect(hasMarker()).toBe(false);
  });

  test('leaves a reload that takes its time alone', async () => {
    jest.mocked(reloadApp).mockReturnValue(new Promise(() => {}));
    const reload = reloadWithRestartRecovery();
    await jest.advanceTimersByTimeAsync(10_000);
    await reload;
    expect(events()).toEqual(['queued', 'starting']);
    expect(hasMarker()).toBe(true);
  });

  test('passes a refusal on', async () => {
    jest.mocked(reloadApp).mockRejectedValue(new Error('refused'));
    await expect(reloadWithRestartRecovery()).rejects.toThrow('refused');
    expect(hasMarker()).toBe(false);
    expect(tryAcquireOtaMutex()).toBe(true);
    releaseOtaMutex();
  });
});

test('the link kept over a recovery comes before the launch link, once', async () => {
  mmkv.set(OTA_RECOVERY_DEEP_LINK_KEY, 'kept');
  mmkv.set(OTA_PREVIEW_RECOVERY_GUARD_KEY, 'preview-pr-7');
  const readLaunchLink = async () => 'launch';
  expect(await getStartupURL(mmkv, readLaunchLink)).toBe('kept');
  expect(mmkv.getAllKeys()).toEqual([]);
  expect(await getStartupURL(mmkv, readLaunchLink)).toBe('launch');
});
