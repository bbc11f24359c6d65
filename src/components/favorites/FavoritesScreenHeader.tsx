import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import {
  GlassSegmentedControl,
  type GlassSegmentedControlOption,
} from '@/components/design-system/glass/GlassSegmentedControl';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeft } from '@/components/design-system/icons';

export const FAVORITES_EXPANDED_HEADER_HEIGHT = 184;
export const FAVORITES_NO_TABS_HEADER_HEIGHT = 112;

const HORIZONTAL_PADDING = 16;
const COLLAPSED_HEADER_HEIGHT = 110;
const COLLAPSE_DISTANCE = 88;
const COLLAPSED_TITLE_SCALE = 0.56;
const EXPANDED_TABS_TOP = 124;
const COLLAPSED_TABS_TOP = 58;

interface FavoritesScreenHeaderProps<Tab extends string> {
  title: string;
  countLabel?: string;
  onBack: () => void;
  tabs: readonly GlassSegmentedControlOption<Tab>[];
  activeTab: Tab;
  onTabChange: (tab: Tab) => void;
  scrollY: SharedValue<number>;
  showTabs?: boolean;
}

/** The header's scroll value, and the properties with which a list below it writes that value. */
export function useHeaderScroll() {
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => scrollY.set(Math.max(0, event.contentOffset.y)));
  return { scrollY, scrollProps: { onScroll, scrollEventThrottle: 16, showsVerticalScrollIndicator: false } };
}

export type HeaderScrollProps = ReturnType<typeof useHeaderScroll>['scrollProps'];

/** From `expanded` to `collapsed` while the list scrolls the distance, or only its first share. */
function collapse(offset: number, expanded: number, collapsed: number, share = 1) {
  'worklet';
  const progress = offset / (COLLAPSE_DISTANCE * share);
  return expanded + (collapsed - expanded) * Math.min(1, Math.max(0, progress));
}

/** A large title over tabs; as the list scrolls, it shrinks into the row of the back button. */
export function FavoritesScreenHeader<Tab extends string>({
  title,
  countLabel,
  onBack,
  tabs,
  activeTab,
  onTabChange,
  scrollY,
  showTabs = true,
}: FavoritesScreenHeaderProps<Tab>) {
  const t = useTranslations('common');
  const { width } = useWindowDimensions();
  const titleWidth = useSharedValue(0);
  const countLabelSpace = countLabel ? 0 : 28;

  const boxStyle = useAnimatedStyle(() => ({
    height: showTabs
      ? collapse(scrollY.get(), FAVORITES_EXPANDED_HEADER_HEIGHT - countLabelSpace, COLLAPSED_HEADER_HEIGHT)
      : FAVORITES_NO_TABS_HEADER_HEIGHT,
  }));
  const titleStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: collapse(scrollY.get(), 0, (width - titleWidth.get()) / 2 - HORIZONTAL_PADDING) },
      { translateY: collapse(scrollY.get(), 0, -42) },
      { scale: collapse(scrollY.get(), 1, COLLAPSED_TITLE_SCALE) },
    ],
  }));
  const countStyle = useAnimatedStyle(() => {
    const faded = collapse(scrollY.get(), 0, 1, 0.35);
    return { opacity: 1 - faded, transform: [{ translateY: -8 * faded }] };
  });
  const tabsStyle = useAnimatedStyle(() => ({
    top: collapse(scrollY.get(), EXPANDED_TABS_TOP - countLabelSpace, COLLAPSED_TABS_TOP),
  }));

  return (
    <Animated.View style={[styles.box, boxStyle]} testID="favorites-header">
      <View style={styles.backRow}>
        <IconAction size={38} accessibilityLabel={t('goBack')} onPress={onBack}>
          <ChevronLeft size={22} color={greys.ink} />
        </IconAction>
      </View>
      <Animated.View
        style={[styles.title, titleStyle]}
        onLayout={(event) => titleWidth.set(event.nativeEvent.layout.width)}
      >
        {/* Not cut to one line: that would also cut the last letter, as large text is set so close. */}
        <AppText accessibilityRole="header" size={32} style={styles.titleText}>
          {title}
        </AppText>
      </Animated.View>
      {!!countLabel && (
        <Animated.View style={[styles.count, countStyle]}>
          <AppText size="sm" style={styles.countText}>
            {countLabel}
          </AppText>
        </Animated.View>
      )}
      {showTabs && (
        <Animated.View style={[styles.tabs, tabsStyle]}>
          <GlassSegmentedControl tone="light" options={tabs} value={activeTab} onChange={onTabChange} />
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: HORIZONTAL_PADDING, overflow: 'hidden' },
  backRow: { flexDirection: 'row', paddingTop: 5, paddingLeft: 1 },
  title: { position: 'absolute', top: 50, left: HORIZONTAL_PADDING, pointerEvents: 'none' },
  titleText: { lineHeight: 38, fontWeight: '700', color: greys.title },
  count: { position: 'absolute', top: 90, left: HORIZONTAL_PADDING },
  countText: { color: greys.muted },
  tabs: { position: 'absolute', left: HORIZONTAL_PADDING, right: HORIZONTAL_PADDING },
});
