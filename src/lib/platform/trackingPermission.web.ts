import type { TrackingPermission } from './trackingPermission';

/** Nobody is asked in a browser, and nobody on an Android phone. */
export const getTrackingPermission = async (): Promise<TrackingPermission> => ({
  status: 'granted',
  granted: true,
});

export const askTrackingPermission = getTrackingPermission;

export const readAdvertisingId = async (): Promise<string | null> => null;
