import type { ViewStyle } from 'react-native';

import { popupTokens } from './popup-tokens';

/**
 * For the layer that fades. Inside a layer that is not yet opaque a browser has nothing to blur: the blur of
 * a view within it would come in one jerk at the end.
 */
export const BACKDROP_BLUR = {
  backdropFilter: `saturate(180%) blur(${0.2 * popupTokens.celebration.blurIntensity}px)`,
} as ViewStyle;
