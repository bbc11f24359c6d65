import { atNewStart } from '@/lib/newStart';
import { readLaunchLink } from '@/lib/platform/launchLink';
import { readLaunchOrigin } from '@/lib/platform/readLaunchOrigin';
import { runningUpdate } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';

import {
  consumeJsReloadPending,
  isDevelopmentClientLaunchUrl,
  type LaunchOrigin,
  type LaunchRestoreOptions,
  persistRestorableHref,
  readRestorableHref,
  readRestorableHrefForLaunch,
} from './route-state';

/** Names the code that runs: the update's id, or "embedded" for the bundle built into the app. */
export const getCurrentRuntimeId = (): string => runningUpdate.updateId ?? 'embedded';

let isReload: boolean | undefined;
atNewStart(() => (isReload = undefined));

/** Whether the app itself asked for the reload that led to this start. Everybody gets the same answer. */
export function isJsReloadLaunch(): boolean {
  isReload ??= consumeJsReloadPending(mmkv);
  return isReload;
}

/** The link that this launch follows. After a reload the phone still names the one from before it, long done. */
export const readNewLaunchLink = async (): Promise<string | null> =>
  isJsReloadLaunch() ? null : readLaunchLink();

const ORIGINS: readonly unknown[] = [
  'fresh',
  'system-recreated',
  'user-terminated',
  'no-termination-signal',
] satisfies LaunchOrigin[];

export function getLaunchOrigin(): LaunchOrigin {
  try {
    const origin = readLaunchOrigin();
    return ORIGINS.includes(origin) ? (origin as LaunchOrigin) : 'unavailable';
  } catch {
    return 'unavailable';
  }
}

export const getLaunchRestoreOptions = (): Required<LaunchRestoreOptions> => ({
  isJsReload: isJsReloadLaunch(),
  currentRuntimeId: getCurrentRuntimeId(),
});

/** The route that this launch reopens; one that it doesn't is forgotten. */
export const readRestorableHrefForThisLaunch = (now?: number): string | null =>
  readRestorableHrefForLaunch(mmkv, getLaunchOrigin(), now, getLaunchRestoreOptions());

/** The route that a launch by this link reopens. The development tools always come back to the last place. */
export const readHrefToReopen = (launchLink: string | null): string | null =>
  isDevelopmentClientLaunchUrl(launchLink) ? readRestorableHref(mmkv) : readRestorableHrefForThisLaunch();

let unstoredRoute: string | null = null;

/** Hands a link's route to the first screen: as the stored route, or, where it may not be stored, beside it. */
export function keepRouteForFirstScreen(href: string): void {
  const isStored = persistRestorableHref(mmkv, href, { runtimeId: getCurrentRuntimeId() });
  unstoredRoute = isStored ? null : href;
}

/** The route that was handed over beside the stored one; it is gone once read. */
export function takeUnstoredRoute(): string | null {
  const href = unstoredRoute;
  unstoredRoute = null;
  return href;
}
