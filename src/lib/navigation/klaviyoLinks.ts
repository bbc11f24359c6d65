import { TransferGuard } from '@korvanta/api/TransferGuard';

import { KLAVIYO_SMS_LINK_HOSTS } from './linkHosts';

export { KLAVIYO_SMS_LINK_HOSTS };

const RESOLVE_TIMEOUT_MS = 8000;

/** Whether a link is one of the short ones in our text messages. */
export function isKlaviyoTrackingLink(link: string): boolean {
  if (!URL.canParse(link)) return false;
  const { protocol, hostname, pathname } = new URL(link);
  return protocol === 'https:' && KLAVIYO_SMS_LINK_HOSTS.includes(hostname) && pathname.startsWith('/u/');
}

/** Where a short link leads in the end; null when it leads nowhere else. Rejects without an answer in time. */
export async function resolveKlaviyoTrackingLink(link: string): Promise<string | null> {
  const guard = new TransferGuard(RESOLVE_TIMEOUT_MS);
  try {
    const { url } = await fetch(link, { signal: guard.signal });
    return url && url !== link && !isKlaviyoTrackingLink(url) ? url : null;
  } finally {
    guard.release();
  }
}
