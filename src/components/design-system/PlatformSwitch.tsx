import { Switch } from 'react-native';
import { Switch as GestureSwitch } from 'react-native-gesture-handler';

export const PlatformSwitch = Switch;

/** Takes part in the gestures around it: a sheet's drag does not swallow a flip, nor the other way round. */
export const SheetSwitch = GestureSwitch;
