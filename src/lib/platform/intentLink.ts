/**
 * The https address inside an Android intent link, which the system gives to the app that has claimed it. Any
 * other link comes back as it is.
 */
export function withoutIntent(link: string): string {
  const [, target, extras = ''] = /^intent:\/\/([^#]+)#Intent;(.*);end$/i.exec(link) ?? [];
  return target && extras.split(';').includes('scheme=https') ? `https://${target}` : link;
}
