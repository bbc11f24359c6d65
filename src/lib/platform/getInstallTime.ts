import { getInstallationTimeAsync } from 'expo-application';

/** When the app came onto this device. */
export const getInstallTime = (): Promise<Date | null> => getInstallationTimeAsync();
