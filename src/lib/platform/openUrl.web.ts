import { isOpenableInBrowser, PAGE } from './openableUrls';

/** A browser cannot tell which apps are installed, so an app's own address counts as not openable. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return isOpenableInBrowser(url);
}

/** Opens a page in a new tab. Rejects for everything that a browser cannot open, as the phone does. */
export async function openUrl(url: string): Promise<void> {
  if (!(await canOpenUrl(url))) throw new Error(`Could not open URL '${url}'`);
  const tab = PAGE.test(url) ? window.open(url, '_blank') : null;
  if (tab) tab.opener = null;
  // Also the way out when the browser holds back a tab that opens long after the press.
  else window.location.assign(url);
}
