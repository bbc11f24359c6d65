import type { ViewStyle } from 'react-native';

/** On the phone the blur is a view of its own. */
export const backdropBlur = (_intensity: number): ViewStyle | null => null;
