import { getTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Whether the shopper lets the app track them for advertising. */
export interface TrackingPermission {
  /** "undetermined" until the shopper has been asked. */
  status: string;
  granted: boolean;
}

export const getTrackingPermission = async (): Promise<TrackingPermission> => getTrackingPermissionsAsync();
