import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useComposedEventHandler,
  type SharedValue,
} from 'react-native-reanimated';

import { PinnedGlassBackdrop } from '@/components/design-system/glass/PinnedGlassBackdrop';
import { useMinimizeOnScroll } from '@/components/tab-bar/tabBarMinimize';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';

import { progressBetween, TOOLBAR_HEIGHT } from '../header/flight';

const SURFACE = '#F7F8FA';
const GLASS_BLEED = 44;
const TAB_BAR_ROOM = 90;

/** The tab's scrolling column under its pinned toolbar. The offset goes to `scrollY` and draws nothing again. */
export function PageFrame({
  scrollY,
  toolbar,
  children,
}: PropsWithChildren<{ scrollY: SharedValue<number>; toolbar: ReactNode }>) {
  const { contentInsets, bottomInsets, sideNavigation } = useWindowContentLayout();
  const followScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  const onScroll = useComposedEventHandler([followScroll, useMinimizeOnScroll()]);
  const glass = useAnimatedStyle(() => ({ opacity: progressBetween(scrollY.get(), 10, 110) }));
  const { top, left, right } = contentInsets;

  return (
    <View style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <View style={styles.fill}>
        {/* First for the keyboard and screen readers, though it lies on top. */}
        <View style={styles.pinned}>
          <Animated.View style={[styles.glass, glass]}>
            <PinnedGlassBackdrop surfaceColor={SURFACE} bleed={GLASS_BLEED} controlsBottomPadding={6} />
          </Animated.View>
          {toolbar}
        </View>
        <Animated.ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.column,
            { paddingBottom: bottomInsets.bottom + (sideNavigation ? 16 : TAB_BAR_ROOM) },
          ]}
          testID="profile-scroll"
        >
          {children}
        </Animated.ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: SURFACE },
  fill: { flex: 1 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  glass: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: TOOLBAR_HEIGHT + GLASS_BLEED,
    pointerEvents: 'none',
  },
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    gap: 16,
    paddingTop: TOOLBAR_HEIGHT,
    paddingHorizontal: 16,
  },
});
