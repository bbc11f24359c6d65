import { Switch } from 'react-native';
import { Switch as GestureSwitch } from 'react-native-gesture-handler';

export const PlatformSwitch = Switch;

/** The switch for sheets: a sheet's drag does not swallow a flip, nor a flip the drag. */
export const SheetSwitch = GestureSwitch;
