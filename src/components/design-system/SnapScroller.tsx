import type { Ref } from 'react';
import type { ScrollView as NativeScrollView, ScrollViewProps } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

export type SnapScrollerProps = ScrollViewProps & {
  ref?: Ref<NativeScrollView>;
  /** Where it is known, a browser need not measure the content for it. */
  pageCount?: number;
  /** In a browser, a swipe past the last page does not go on to a scroller around this one. */
  keepsSwipes?: boolean;
};

/**
 * The scroller of every pager: one page for each swipe, with pages of `snapToInterval` or at `snapToOffsets`. It
 * reports begin and end of drag and momentum, in the browser too. Use it by itself, or as the
 * `renderScrollComponent` of a list, which hands these properties on.
 */
export function SnapScroller({ ref, pageCount, keepsSwipes, ...props }: SnapScrollerProps) {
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
