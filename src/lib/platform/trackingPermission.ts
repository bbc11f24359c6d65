import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** Whether the shopper lets the app track them for advertising. */
export interface TrackingPermission {
  /** "undetermined" until the shopper has been asked. */
  status: string;
  granted: boolean;
}

export const getTrackingPermission = async (): Promise<TrackingPermission> => getTrackingPermissionsAsync();

/** Shows the system's question, which only iOS has. */
export const askTrackingPermission = async (): Promise<TrackingPermission> =>
  requestTrackingPermissionsAsync();

/** None where the shopper has switched the id off. */
export const readAdvertisingId = async (): Promise<string | null> => getAdvertisingId();
