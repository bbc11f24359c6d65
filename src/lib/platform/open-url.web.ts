const PAGES = ['https:', 'http:'];
const HANDED_TO_THE_SYSTEM = ['mailto:', 'tel:', 'sms:'];

/** The scheme of a whole address, such as "https:"; nothing for a path or a half one. */
function schemeOf(url: string): string {
  return /^([a-z][a-z\d+.-]*:)\S/i.exec(url)?.[1]?.toLowerCase() ?? '';
}

/** A browser cannot tell which apps are installed, so an app's own address counts as not openable. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return [...PAGES, ...HANDED_TO_THE_SYSTEM].includes(schemeOf(url));
}

/** Opens a page in a new tab. Rejects for everything that a browser cannot open, as the phone does. */
export async function openUrl(url: string): Promise<void> {
  if (!(await canOpenUrl(url))) throw new Error(`Could not open URL '${url}'`);
  const tab = PAGES.includes(schemeOf(url)) ? window.open(url, '_blank') : null;
  if (tab) tab.opener = null;
  // Also the way out when the browser holds back a tab that opens long after the press.
  else window.location.assign(url);
}
