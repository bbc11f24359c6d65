import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { PinnedGlassBackdrop } from '@/components/design-system/glass/PinnedGlassBackdrop';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

import { COMMUNITY_SURFACE } from './palette';

const TOP_INSET = 4;
const BOTTOM_INSET = 12;
const BLEED = 44;

export const COMMUNITY_PINNED_HEADER_HEIGHT = TOP_INSET + SEARCH_BAR_HOME_HEIGHT + BOTTOM_INSET;
export const HEADER_GLASS_HANDOFF_DISTANCE = 96;

interface Props {
  /** Where the feed begins below the screen's own header. */
  offset: number;
  /** Lets the header begin this much higher. */
  gap?: number;
  scrollY: SharedValue<number>;
  insetLeft?: number;
  insetRight?: number;
  children: ReactNode;
}

/** The row above a feed: part of the page at rest, glass once the list runs under it. */
export function CommunityPinnedHeader({
  offset,
  gap = 0,
  scrollY,
  insetLeft = 0,
  insetRight = 0,
  children,
}: Props) {
  const plain = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, HEADER_GLASS_HANDOFF_DISTANCE], [1, 0], 'clamp'),
  }));
  const glass = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, HEADER_GLASS_HANDOFF_DISTANCE], [0, 1], 'clamp'),
  }));
  return (
    <View style={[styles.header, { top: offset - gap }]}>
      <Animated.View style={[styles.plain, plain]} />
      <Animated.View style={[styles.glass, glass]}>
        <PinnedGlassBackdrop
          surfaceColor={COMMUNITY_SURFACE}
          bleed={BLEED}
          controlsBottomPadding={BOTTOM_INSET}
        />
      </Animated.View>
      <View
        style={[
          styles.content,
          { paddingTop: TOP_INSET + gap, marginLeft: insetLeft, marginRight: insetRight },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0, zIndex: 15, pointerEvents: 'box-none' },
  plain: { ...StyleSheet.absoluteFill, backgroundColor: COMMUNITY_SURFACE, pointerEvents: 'none' },
  glass: { ...StyleSheet.absoluteFill, bottom: -BLEED, pointerEvents: 'none' },
  content: { paddingHorizontal: 16, paddingBottom: BOTTOM_INSET, pointerEvents: 'box-none' },
});
