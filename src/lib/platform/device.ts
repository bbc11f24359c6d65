import { Platform } from 'react-native';

import { hardware } from './hardware';

/** The browser answers as an Android phone does. */
export const platformName: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

/** The maker's name of the device model, such as "iPhone16,1"; only iOS tells it. */
export const deviceModelId: string = hardware.modelId ?? '';
