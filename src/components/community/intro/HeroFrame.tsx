import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useInert } from '@/components/design-system/useInert';

export const TUTORIAL_HERO_HEIGHT = 168;

interface Props {
  color?: string;
  /** Stands its content on the bottom edge. */
  grounded?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The picture of a step. Controls in it are only for show: no finger, key or screen reader reaches them. */
export function HeroFrame({ color, grounded, style, children }: Props) {
  const frame = useInert(true);
  return (
    <View
      ref={frame}
      aria-hidden
      style={[styles.frame, grounded && styles.grounded, { backgroundColor: color }, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    height: TUTORIAL_HERO_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  grounded: { justifyContent: 'flex-end' },
});
