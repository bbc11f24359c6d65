import type { TrackingPermission } from './trackingPermission';

/** Only iOS asks the shopper, so the browser answers as Android does. */
export const getTrackingPermission = async (): Promise<TrackingPermission> => ({
  status: 'granted',
  granted: true,
});

export const askTrackingPermission = getTrackingPermission;

export const readAdvertisingId = async (): Promise<string | null> => null;
