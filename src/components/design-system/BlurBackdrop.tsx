import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Box } from './Box';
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
export function BlurBackdrop({ children, style, radius }: Props) {
  return <Box style={[styles.veil, radius !== undefined && { borderRadius: radius }, style]}>{children}</Box>;
}

const styles = StyleSheet.create({ veil: { borderRadius: 999, backgroundColor: 'rgba(255,255,255,0.72)' } });
