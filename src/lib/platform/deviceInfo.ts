import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { Dimensions, PixelRatio, Platform } from 'react-native';

import { deviceLanguageTag, deviceTimezone } from './deviceLocale';
import { hardware } from './hardware';

/** What the platform tells of the device and of the installed app. */
export const deviceInfo = {
  applicationId: Application.applicationId,
  appVersion: Application.nativeApplicationVersion,
  /** The version of the script, which an update over the air can raise. */
  jsVersion: Constants.expoConfig?.version,
  buildNumber: Application.nativeBuildVersion,
  manufacturer: hardware.manufacturer,
  model: hardware.model,
  osVersion: hardware.osVersion ?? String(Platform.Version ?? ''),
  isTablet: hardware.isTablet,
};

/** The device as Meta wants it described: sixteen texts, each at its place. */
export function buildMetaExtInfo(): string[] {
  const { width, height } = Dimensions.get('window');
  const scale = PixelRatio.get();
  return [
    'a2',
    deviceInfo.applicationId ?? '',
    deviceInfo.buildNumber ?? '',
    deviceInfo.appVersion ?? '',
    deviceInfo.osVersion,
    deviceInfo.model ?? '',
    deviceLanguageTag().replace('-', '_'),
    '',
    '',
    String(Math.round(width * scale)),
    String(Math.round(height * scale)),
    scale.toFixed(2),
    '',
    '',
    '',
    deviceTimezone() ?? '',
  ];
}
