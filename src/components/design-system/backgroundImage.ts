import type { ViewStyle } from 'react-native';

/** The style that paints CSS gradients behind a view's content. */
export const backgroundImage = (css: string): ViewStyle => ({ experimental_backgroundImage: css });
