import { appPreferencesMmkv } from '@/lib/storage';

/** Calls back at every change of what this device keeps. Gives the way to stop. */
export function subscribeDevicePreferences(onChange: () => void): () => void {
  const subscription = appPreferencesMmkv.addOnValueChangedListener(onChange);
  return () => subscription.remove();
}
