import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { greys } from './greys';

/** For icons, counts and spinners on the pad. */
export const BLUR_BACKDROP_INK = greys.ink;

type Props = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Strength of the blur on platforms that draw one under the veil; none does so far. */
  intensity?: number;
  radius?: number;
};

/** A light, translucent pad for small controls that float over pictures. */
export function BlurBackdrop({ children, style, radius = 999 }: Props) {
  return (
    <View style={style}>
      <View style={[StyleSheet.absoluteFill, styles.backdrop, { borderRadius: radius }]}>
        <View style={[StyleSheet.absoluteFill, styles.veil]} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Behind the children whatever they are: browsers draw a bare icon below everything that is positioned.
  backdrop: { zIndex: -1, overflow: 'hidden', pointerEvents: 'none' },
  veil: { backgroundColor: 'rgba(255,255,255,0.72)' },
});
