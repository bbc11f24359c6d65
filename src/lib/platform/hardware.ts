import * as Device from 'expo-device';

/** What the maker of the device says of it. */
export const hardware = {
  manufacturer: Device.manufacturer,
  model: Device.modelName,
  /** The maker's own name of the model, such as "iPhone16,1"; only iOS tells it. */
  modelId: Device.modelId as string | null,
  osVersion: Device.osVersion,
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
};
