import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Easing, FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

/** How many choices a section shows while it is folded. */
export const FOLDED_COUNT = 4;

const SOFT = Easing.bezier(0.23, 1, 0.32, 1);
const LEAVING = FadeOutUp.duration(140).easing(SOFT);
const MOVING = LinearTransition.duration(220).easing(Easing.bezier(0.77, 0, 0.175, 1));

interface UnfoldingProps extends PropsWithChildren {
  /** Its place in the section: the first few are always there, the others fade in one after the other. */
  index?: number;
  style?: StyleProp<ViewStyle>;
}

export function Unfolding({ index = FOLDED_COUNT, ...props }: UnfoldingProps) {
  const reducedMotion = useReducedMotion();
  if (reducedMotion || index < FOLDED_COUNT) return <Animated.View {...props} />;
  const delay = Math.min(index - FOLDED_COUNT, 3) * 28;
  return (
    <Animated.View {...props} entering={FadeInUp.duration(180).delay(delay).easing(SOFT)} exiting={LEAVING} />
  );
}

/** The pills under a section's choices ("show more" and the like), which move down as choices unfold. */
export function FoldActions({ children }: PropsWithChildren) {
  const reducedMotion = useReducedMotion();
  return (
    <Animated.View layout={reducedMotion ? undefined : MOVING} style={styles.actions}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, minHeight: 44 },
});
