import { Platform, type ViewStyle } from 'react-native';

/** On the phone the blur is a view of its own. */
export const backdropBlur = (_intensity: number): ViewStyle | null => null;

/** Android blurs nothing behind a window of its own, and only tints it: a light tint would be a wall. */
export const LIGHT_BLUR_TINT = Platform.OS === 'android' ? 'dark' : 'light';
