import { NETWORK_LOG_KEYS } from '@/lib/network-log/keys';
import { mmkv } from '@/lib/storage';

/*
 * The small part of the network log that every start, sign-in and sign-out calls. The capture itself loads only where
 * the log is in use.
 */

let signedIn: string | null = null;
let isOpen = false;

const isInUse = () =>
  isOpen ||
  mmkv.contains(NETWORK_LOG_KEYS.settings) ||
  (mmkv.getString(NETWORK_LOG_KEYS.buffer) ?? '[]') !== '[]';

/** Loads the capture, which hears who is signed in before it captures or shows anything. */
export async function openNetworkLog() {
  const capture = await import('./capture');
  isOpen = true;
  capture.syncNetworkLogAccount(signedIn);
  capture.installNetworkLogCapture();
  return capture;
}

export async function tellNetworkLogAccount(accountId: string | null): Promise<void> {
  signedIn = accountId;
  if (isInUse()) await openNetworkLog();
}

export async function resetNetworkLog(): Promise<void> {
  if (isInUse()) (await openNetworkLog()).resetNetworkLogCapture();
}
