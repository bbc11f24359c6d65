import { getInitialURL, getLinkingURL } from 'expo-linking';

import { isFirstStart } from '@/lib/newStart';

import { readLaunchOrigin } from './readLaunchOrigin';

/** Whether the system names a link that was followed before: Android hands it on to screens that it makes anew. */
export function isLaunchLinkOld(): boolean {
  try {
    return readLaunchOrigin() === 'system-recreated';
  } catch {
    return false;
  }
}

/**
 * The link that this start follows, where the system names `link`. To screens that it makes anew Android repeats the one
 * of their first start, also when another was tapped after it had ended the app, before the script could hear of it.
 */
export function chooseLaunchLink(link: string | null): string | null {
  if (!isLaunchLinkOld()) return link;
  const latest = isFirstStart() ? getLinkingURL() : null;
  return latest === link ? null : latest;
}

/** The link that started the app; none when it was opened by its icon, or when the system cannot say. */
export const readLaunchLink = async (): Promise<string | null> =>
  chooseLaunchLink(await getInitialURL().catch(() => null));

/** Answers at once. The router gives up on a link that is slow to come, and then starts as if there were none. */
export const hasLaunchLink = (): boolean => !!getLinkingURL();

/** Has a launch without a link begin at this path. A phone has no address bar: there `redirectSystemPath` does it. */
export function beginAt(_path: string): void {}

/** Has a launch by a link begin where `choose` says. On a phone `redirectSystemPath` does that too. */
export function redirectLaunchLink(_choose: (href: string) => string): void {}
