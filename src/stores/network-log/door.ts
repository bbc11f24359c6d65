import { NETWORK_LOG_KEYS } from '@/lib/network-log/keys';
import { mmkv } from '@/lib/storage';

/* What everybody's start, sign-in and sign-out know of the network log. The capture loads only where it is used. */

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
