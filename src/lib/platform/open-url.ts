import { Linking } from 'react-native';

/** Whether some app on the device opens this address. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url).catch(() => false);
}

/** Hands the address to the app that opens it. Rejects when there is none. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
