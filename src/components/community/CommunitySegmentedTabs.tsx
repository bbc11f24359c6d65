import { useEffect, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { TAB_ROLE } from '@/lib/platform/keyboard-and-reader/tabRole';

import { COMMUNITY_HAIRLINE, COMMUNITY_INK, COMMUNITY_MUTED } from './palette';

export const COMMUNITY_TABS_HEIGHT = 46;

const TABS = ['community', 'news'] as const;
const REACH = { top: 6, bottom: 6, left: 8, right: 8 };
const SLIDE = { duration: 260, easing: Easing.out(Easing.cubic) };

export type CommunityTab = (typeof TABS)[number];

interface Props {
  activeTab: CommunityTab;
  onSelectTab: (tab: CommunityTab) => void;
}

export function CommunitySegmentedTabs({ activeTab, onSelectTab }: Props) {
  const t = useTranslations('components.pages.community.tabs');
  const reducedMotion = useReducedMotion();
  const [layouts, setLayouts] = useState<Partial<Record<CommunityTab, LayoutRectangle>>>({});
  const left = useSharedValue(0);
  const width = useSharedValue(0);
  const active = layouts[activeTab];

  useEffect(() => {
    if (!active) return;
    const slides = width.get() > 0 && !reducedMotion;
    left.set(slides ? withTiming(active.x, SLIDE) : active.x);
    width.set(slides ? withTiming(active.width, SLIDE) : active.width);
  }, [active, reducedMotion, left, width]);
  const place = useAnimatedStyle(() => ({ width: width.get(), transform: [{ translateX: left.get() }] }));

  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {TABS.map((tab) => (
        <AppPressable
          key={tab}
          accessibilityRole={TAB_ROLE}
          accessibilityState={{ selected: tab === activeTab }}
          testID={`community-tab-${tab}`}
          hitSlop={REACH}
          onLayout={({ nativeEvent: { layout } }) => setLayouts((known) => ({ ...known, [tab]: layout }))}
          onPress={() => tab !== activeTab && onSelectTab(tab)}
          style={styles.tab}
        >
          <AppText style={[styles.label, tab === activeTab && styles.selected]}>{t(tab)}</AppText>
        </AppPressable>
      ))}
      <Animated.View style={[styles.indicator, place]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 24,
    height: COMMUNITY_TABS_HEIGHT,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COMMUNITY_HAIRLINE,
  },
  tab: { paddingVertical: 10 },
  label: { fontWeight: '600', color: COMMUNITY_MUTED },
  selected: { color: COMMUNITY_INK },
  indicator: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: filterColors.primary,
    pointerEvents: 'none',
  },
});
