/** A page opened at its root was opened as an app is by its icon; any other address is a link to a screen. */
export async function readLaunchLink(): Promise<string | null> {
  const { pathname, search, href } = window.location;
  return pathname === '/' && !search ? null : href;
}
