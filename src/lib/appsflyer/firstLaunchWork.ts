import { completesWithin } from '@/lib/completesWithin';
import { appAttribution, type AttributionData } from '@/lib/platform/appAttribution';
import { appPreferencesMmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

export const FIRST_LAUNCH_WORK_KEY = STORAGE_KEYS_TRACKING.FIRST_LAUNCH_WORK;
export const FIRST_LAUNCH_TASKS = ['register', 'posthog', 'referral', 'deeplink'] as const;
export type FirstLaunchTask = (typeof FIRST_LAUNCH_TASKS)[number];

/** What is still to be done with the report of the install. It outlives restarts, and stays once it is done. */
export interface FirstLaunchWork {
  data: AttributionData;
  pending: readonly FirstLaunchTask[];
}

export function readFirstLaunchWork(): FirstLaunchWork | null {
  const work = readJson(appPreferencesMmkv, FIRST_LAUNCH_WORK_KEY);
  if (!isRecord(work) || !isRecord(work.data) || !Array.isArray(work.pending)) return null;
  const { data, pending } = work;
  return { data, pending: FIRST_LAUNCH_TASKS.filter((task) => pending.includes(task)) };
}

export const writeFirstLaunchWork = (work: FirstLaunchWork): void =>
  appPreferencesMmkv.set(FIRST_LAUNCH_WORK_KEY, JSON.stringify(work));

export function completeFirstLaunchTask(task: FirstLaunchTask): void {
  const work = readFirstLaunchWork();
  if (work) writeFirstLaunchWork({ ...work, pending: work.pending.filter((each) => each !== task) });
}

let settle: () => void;
const settled = new Promise<void>((resolve) => (settle = resolve));

/** Reports that this run of the app has done what it could of the work. */
export const markFirstLaunchWorkSettled = (): void => settle();

export async function waitForFirstLaunchWork(timeoutMs: number): Promise<void> {
  if (!appAttribution.isOn || readFirstLaunchWork()?.pending.length === 0) return;
  await completesWithin(settled, timeoutMs);
}
