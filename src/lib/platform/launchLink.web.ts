let isPathOurOwn = false;
/** The address bar moves on with the shopper; a phone goes on naming the link that it was started by. */
const launchAddress = new URL(window.location.href);

/** A page opened at its root was opened as an app is by its icon; any other address is a link to a screen. */
export function hasLaunchLink(): boolean {
  const { pathname, search } = launchAddress;
  return !isPathOurOwn && (pathname !== '/' || !!search);
}

/** The address of a page that is loaded again is the shopper's place. */
export const isLaunchLinkOld = (): boolean => false;
export const chooseLaunchLink = (link: string): string => link;

export const readLaunchLink = async (): Promise<string | null> =>
  hasLaunchLink() ? launchAddress.href : null;

/** Has a launch without a link begin at this path. It comes before the router is loaded. */
export function beginAt(path: string): void {
  isPathOurOwn = true;
  window.history.replaceState(null, '', path);
}

/** Has a launch by a link begin where `choose` says. It comes before the router is loaded. */
export function redirectLaunchLink(choose: (href: string) => string): void {
  const href = window.location.pathname + window.location.search;
  const chosen = choose(href);
  // An address bar shows no groups.
  if (chosen !== href) window.history.replaceState(null, '', chosen.replace(/\/\(\w+\)/g, ''));
}
