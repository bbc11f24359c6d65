import type { Ref } from 'react';
import type { ScrollView as NativeScrollView, ScrollViewProps } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

export type SnapScrollerProps = ScrollViewProps & { ref?: Ref<NativeScrollView> };

/**
 * The scroller of every pager: one page for each swipe, with pages of `snapToInterval` or at `snapToOffsets`. It
 * reports begin and end of drag and momentum, in the browser too. Use it by itself, or as the
 * `renderScrollComponent` of a list, which hands these properties on.
 */
export function SnapScroller({ ref, ...props }: SnapScrollerProps) {
  return (
    <ScrollView
      ref={ref as Ref<ScrollView>}
      snapToAlignment="start"
      decelerationRate="fast"
      disableIntervalMomentum
      bounces={false}
      overScrollMode="never"
      directionalLockEnabled
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...props}
    />
  );
}
