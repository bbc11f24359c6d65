import type { ReactElement, ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useComposedEventHandler,
  type AnimatedStyle,
} from 'react-native-reanimated';

import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';

import { lazyPicture } from '../lazyPicture';
import { PullSurface } from './PullSurface';
import { LIST_BOUNCES, usePull } from './usePull';

const DealRefreshIndicator = lazyPicture(async () => {
  await afterFirstScreen();
  return (await import('./DealRefreshIndicator')).DealRefreshIndicator;
});

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
type AnimatedScrollHandler = ReturnType<typeof useAnimatedScrollHandler>;

/** The properties that the caller has to spread into its scroll view or list. */
export interface PullToRefreshScrollProps {
  onScroll: ScrollHandler;
  onScrollEndDrag: ScrollHandler;
  scrollEventThrottle: number;
  alwaysBounceVertical: boolean;
  refreshControl: ReactElement<RefreshControlProps> | undefined;
  /** In the "scrollable" mode: the style of the view that moves with the pull. */
  androidPullStyle: StyleProp<AnimatedStyle<ViewStyle>>;
}

export interface BrandedPullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => unknown;
  children: (scrollProps: PullToRefreshScrollProps) => ReactNode;
  enabled?: boolean;
  /** Called on every scroll event of a plain list; an animated one takes `animatedOnScroll` instead. */
  onScroll?: ScrollHandler;
  animatedOnScroll?: AnimatedScrollHandler;
  /** The list is an animated one, whose scroll handler runs on the UI thread. */
  animated?: boolean;
  /** Who moves the content during a pull: this component, or the caller with `androidPullStyle`. */
  androidPullMode?: 'container' | 'scrollable';
  /** Height of a header that lies over the top of the list. */
  indicatorTopInset?: number;
  style?: StyleProp<ViewStyle>;
}

/** Gives the list that `children` draws the app's own pull-to-refresh. */
export function BrandedPullToRefresh({
  refreshing,
  onRefresh,
  children,
  enabled = true,
  onScroll,
  animatedOnScroll,
  animated = false,
  androidPullMode = 'container',
  indicatorTopInset = 0,
  style,
}: BrandedPullToRefreshProps) {
  const { pullDistance, drag, followScroll, endListDrag } = usePull({
    enabled,
    refreshing,
    onRefresh,
  });

  const ownAnimatedOnScroll = useAnimatedScrollHandler((event) => followScroll(event.contentOffset.y));
  const composedOnScroll = useComposedEventHandler([animatedOnScroll ?? null, ownAnimatedOnScroll]);
  const plainOnScroll: ScrollHandler = (event) => {
    onScroll?.(event);
    followScroll(event.nativeEvent.contentOffset.y);
  };

  const pullStyle = useAnimatedStyle(() => ({
    flex: 1,
    transform: [{ translateY: LIST_BOUNCES ? 0 : pullDistance.get() }],
  }));
  const movesItself = androidPullMode === 'container';

  const content = children({
    onScroll: animated || animatedOnScroll ? (composedOnScroll as unknown as ScrollHandler) : plainOnScroll,
    onScrollEndDrag: (event) => endListDrag(event.nativeEvent.contentOffset.y),
    scrollEventThrottle: 16,
    alwaysBounceVertical: LIST_BOUNCES,
    refreshControl: undefined,
    androidPullStyle: movesItself ? undefined : pullStyle,
  });

  return (
    <PullSurface drag={drag}>
      <View style={[styles.fill, style]}>
        {enabled && (
          <DealRefreshIndicator
            pullDistance={pullDistance}
            refreshing={refreshing}
            topInset={indicatorTopInset}
          />
        )}
        {movesItself ? <Animated.View style={pullStyle}>{content}</Animated.View> : content}
      </View>
    </PullSurface>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
