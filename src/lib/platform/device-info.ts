import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { Dimensions, PixelRatio, Platform } from 'react-native';

/** What the platform tells of the device and of the installed app. */
export const deviceInfo = {
  applicationId: Application.applicationId,
  appVersion: Application.nativeApplicationVersion,
  /** Of the script, which an update over the air can raise. */
  jsVersion: Constants.expoConfig?.version,
  buildNumber: Application.nativeBuildVersion,
  manufacturer: Device.manufacturer,
  model: Device.modelName,
  osVersion: Device.osVersion ?? String(Platform.Version ?? ''),
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
};

/** The device as Meta wants it described: sixteen texts, each at its place. */
export function buildMetaExtInfo(): string[] {
  const { width, height } = Dimensions.get('window');
  const scale = PixelRatio.get();
  const languageTag = getLocales()[0]?.languageTag ?? '';
  return [
    'a2',
    deviceInfo.applicationId ?? '',
    deviceInfo.buildNumber ?? '',
    deviceInfo.appVersion ?? '',
    deviceInfo.osVersion,
    deviceInfo.model ?? '',
    languageTag.replace('-', '_'),
    '',
    '',
    String(Math.round(width * scale)),
    String(Math.round(height * scale)),
    scale.toFixed(2),
    '',
    '',
    '',
    getCalendars()[0]?.timeZone ?? '',
  ];
}
