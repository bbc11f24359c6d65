import { appPreferencesMmkv } from '@/lib/storage';

/** Calls back at every change of what this device keeps. Call the returned function to stop. */
export function subscribeDevicePreferences(onChange: () => void): () => void {
  const subscription = appPreferencesMmkv.addOnValueChangedListener(onChange);
  return () => subscription.remove();
}
