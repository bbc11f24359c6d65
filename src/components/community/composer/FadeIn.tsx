/*
 * Wraps its children in an animated view that takes its opacity from useReplay, with a duration
 * set by the kind of content.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useReplay } from '@/components/design-system/useReplay';

const TIMINGS = { line: { duration: 160 }, grid: { duration: 180 }, attachment: { duration: 220 } };

export function FadeIn({
  as,
  style,
  children,
}: {
  as: keyof typeof TIMINGS;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const opacity = useReplay(1, TIMINGS[as]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // The fade comes last in the list, so an opacity in the caller's style cannot override it.
  return <Animated.View style={[style, fade]}>{children}</Animated.View>;
}
