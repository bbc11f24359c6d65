import { Linking } from 'react-native';

import { withoutIntent } from './intentLink';
import { isOpenableOnPhone } from './openableUrls';

/** Whether some app on the device opens this address. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return isOpenableOnPhone(url) && Linking.canOpenURL(url).catch(() => false);
}

/** Hands the address to the app that opens it. Rejects when there is none, and for a scheme that we do not know. */
export async function openUrl(url: string): Promise<void> {
  if (!isOpenableOnPhone(url))
    throw new Error(`Could not open a URL of the scheme '${url.split(':', 1)[0]}'`);
  await Linking.openURL(withoutIntent(url));
}
