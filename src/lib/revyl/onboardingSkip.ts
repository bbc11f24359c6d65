import { storage } from '@/lib/storage';
import { STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';

import { isRevylTestRuntime } from './runtime';

const isTestRun = isRevylTestRuntime();
let isRequested = false;
const subscribers = new Set<() => void>();

export const isRevylSkipEnabled = (): boolean => isTestRun;

/** Keeps the tutorial and the e-mail question away for the rest of a test run. */
export function requestRevylOnboardingSkipSync(): void {
  if (!isTestRun || isRequested) return;
  isRequested = true;
  [...subscribers].forEach((tell) => tell());
}

export const shouldRevylSkipOnboardingNow = (): boolean => isTestRun && isRequested;

export function subscribeRevylOnboardingSkip(tell: () => void): () => void {
  subscribers.add(tell);
  return () => {
    subscribers.delete(tell);
  };
}

/** Stores the tutorial as done, as if the shopper had seen it. */
export async function persistRevylOnboardingSkip(): Promise<void> {
  if (isTestRun) await storage.setItem(STORAGE_KEYS_ONBOARDING.IS_COMPLETED, 'true');
}
