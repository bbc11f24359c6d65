import * as Application from 'expo-application';
import { Platform } from 'react-native';

/** The id that the platform gives this device for this app. Fails where it gives none. */
export async function getDeviceId(): Promise<string> {
  const id = Platform.OS === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  if (!id) throw new Error('The platform gives no device id');
  return id;
}
