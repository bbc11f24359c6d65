import { setBackgroundColorAsync } from 'expo-system-ui';
import { Platform } from 'react-native';

/** Android shows the window's own colour behind the system bars, the keyboard and a screen that turns. */
export async function configureAndroidSystemChrome(): Promise<void> {
  if (Platform.OS === 'android') await setBackgroundColorAsync('#ffffff');
}
