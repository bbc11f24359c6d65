import * as WebBrowser from 'expo-web-browser';
import { Platform } from 'react-native';

import { isClaimed } from '@/lib/navigation/claimedHosts';
import { onGiveWay } from '@/lib/navigation/giveWay';

import { openUrl } from './openUrl';

/** Android gives a link that the app has claimed to the app, also from there, unless a browser is named. */
async function findBrowser(): Promise<string | undefined> {
  if (Platform.OS !== 'android') return undefined;
  const browsers = await WebBrowser.getCustomTabsSupportingBrowsersAsync().catch(() => null);
  // Some browsers cannot lie over an app, and still show the page.
  return browsers?.preferredBrowserPackage ?? browsers?.browserPackages[0];
}

/** Shows a page in a browser that lies over the app. Rejects when it cannot be shown. */
export async function openInAppBrowser(url: string): Promise<void> {
  // An iPhone would leave it above whatever a link or a notification opens.
  const stop = Platform.OS === 'ios' ? onGiveWay(makeWay) : undefined;
  function makeWay() {
    // A second call would meet a browser that is leaving.
    stop?.();
    WebBrowser.dismissBrowser().catch(() => {});
  }
  try {
    await WebBrowser.openBrowserAsync(url, isClaimed(url) ? { browserPackage: await findBrowser() } : {});
  } finally {
    stop?.();
  }
}

/** Hands the address to the system, as `openUrl` does, but never to this app. Rejects when no browser is there. */
export async function openOutside(url: string): Promise<void> {
  // iOS gives an app's own addresses to the browser when it is the app that opens them.
  if (Platform.OS !== 'android' || !isClaimed(url)) return openUrl(url);
  const browserPackage = await findBrowser();
  if (!browserPackage) throw new Error('There is no browser for a page of the web site');
  await WebBrowser.openBrowserAsync(url, { browserPackage });
}

/** Shows a sign-in page until it leads to `returnLink`. Gives that link in full; null when the shopper left. */
export async function openAuthSession(url: string, returnLink: string): Promise<string | null> {
  const result = await WebBrowser.openAuthSessionAsync(url, returnLink, {
    browserPackage: await findBrowser(),
  });
  return result.type === 'success' ? result.url : null;
}

/** Whether this start is only the end of a sign-in page, which a phone hands back by itself. */
export const completeAuthSession = (): boolean => false;
