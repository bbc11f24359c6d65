import { type KeyValueStore } from '@/lib/platform/createKeyValueStore';
import { mmkv, readJson } from '@/lib/storage';

export const OTA_RELOAD_GUARD_KEY = 'ota_reload_guard';
const MAX_ATTEMPTS = 2;
const RESTART_WAIT_MS = 10_000;

/** Counts the reloads that led from one bundle into an update that never came to run. */
export interface OtaReloadGuard {
  target: string;
  from: string;
  count: number;
}

type TextStore = Pick<KeyValueStore, 'set' | 'remove'>;

export function readReloadGuard(): OtaReloadGuard | null {
  const guard = readJson(mmkv, OTA_RELOAD_GUARD_KEY) as Partial<OtaReloadGuard> | null | undefined;
  const isGuard =
    typeof guard?.target === 'string' && typeof guard.from === 'string' && typeof guard.count === 'number';
  return isGuard ? (guard as OtaReloadGuard) : null;
}

export function getReloadGuardCount(
  guard: OtaReloadGuard | null | undefined,
  target: string,
  runningId: string,
): number {
  return guard?.target === target && guard.from === runningId ? guard.count : 0;
}

/** Whether another reload into this update would only go round in circles. */
export const shouldTripReloadGuard = (
  guard: OtaReloadGuard | null | undefined,
  target: string,
  runningId: string,
): boolean => getReloadGuardCount(guard, target, runningId) >= MAX_ATTEMPTS;

/** Takes back an attempt that came to nothing; `previous` is the stored text from before it. */
export function restoreReloadGuard(store: TextStore, previous: string | null | undefined): void {
  if (previous) store.set(OTA_RELOAD_GUARD_KEY, previous);
  else store.remove(OTA_RELOAD_GUARD_KEY);
}

/** Takes the attempt back when the process is still alive after ten seconds: then there was no restart. */
export function scheduleReloadGuardRecovery(
  store: TextStore,
  previous: string | null | undefined,
  onRecovered: () => void,
): ReturnType<typeof setTimeout> {
  return setTimeout(() => {
    restoreReloadGuard(store, previous);
    onRecovered();
  }, RESTART_WAIT_MS);
}
