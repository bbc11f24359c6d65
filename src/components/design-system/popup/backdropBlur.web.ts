import type { ViewStyle } from 'react-native';

/**
 * For the layer that fades. Inside a layer that is not yet opaque a browser has nothing to blur: the blur of
 * a view within it would come in one jerk at the end.
 */
export const backdropBlur = (intensity: number) =>
  ({ backdropFilter: `saturate(180%) blur(${0.2 * intensity}px)` }) as ViewStyle;

export const LIGHT_BLUR_TINT = 'light';
