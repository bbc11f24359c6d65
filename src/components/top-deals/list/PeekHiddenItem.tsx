import type { PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

type PeekHiddenItemProps = PropsWithChildren<{
  index: number;
  itemHeight: number;
  tabBarHeight: number;
  scrollOffset: SharedValue<number>;
}>;

const PEEK_FADE = 12;
/** A browser would paint the whole page anew at the start of each swipe, when it ceases to be unseen. */
const KEPT_PAINTED = Platform.select<object>({ web: { willChange: 'opacity' } });

/** Hides the top of the next page for as long as it would show through the floating tab bar. */
export function PeekHiddenItem({
  index,
  itemHeight,
  tabBarHeight,
  scrollOffset,
  children,
}: PeekHiddenItemProps) {
  const fade = useAnimatedStyle(() => {
    const belowPage = (index - 1) * itemHeight - scrollOffset.get();
    const edges = [-PEEK_FADE, 0, tabBarHeight, tabBarHeight + PEEK_FADE];
    return { opacity: interpolate(belowPage, edges, [1, 0, 0, 1], Extrapolation.CLAMP) };
  });
  return <Animated.View style={[{ height: itemHeight }, KEPT_PAINTED, fade]}>{children}</Animated.View>;
}
