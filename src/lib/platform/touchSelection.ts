import type { ViewStyle } from 'react-native';

/** For what answers to a long press: an iPhone's browser would select its text as well. A mouse still can. */
export const NO_TOUCH_SELECTION: ViewStyle = {};
