/*
 * Draws a header that shrinks as the shared scrollY grows. Each animated style passes scrollY
 * through collapsing, which maps it from a value at rest to a collapsed one, so all parts move in
 * step on the UI thread without a React render. The parts lie at absolute positions inside a
 * clipped frame, and the frame's animated height alone decides how much room the header takes. The
 * query and the active tab belong to the parent.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { GlassSegmentedControl } from '@/components/design-system/glass/GlassSegmentedControl';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { SearchBar } from '@/components/search/SearchBar';

import type { BrandsTab } from './brandIndex';

const COLLAPSE_DISTANCE = 88;
/**
 * 0.35 * 88 = 30.8, so the count is gone after about a third of the way.
 */
const COUNT_FADE_DISTANCE = 0.35 * COLLAPSE_DISTANCE;
const COLLAPSED_TITLE_SCALE = 0.56;
const SIDE = 16;

/** A measure between its value at rest and its value once the header has collapsed. */
function collapsing(scrollY: number, atRest: number, collapsed: number, distance?: number): number {
  'worklet';
  // With tabs, the frame goes from 236 to 162: a scroll of 44 is half way and gives 199. The clamp
  // holds 236 when the list is pulled below its top and 162 beyond a scroll of 88. The 'worklet'
  // mark is needed because the animated styles call this on the UI thread.
  return interpolate(scrollY, [0, distance ?? COLLAPSE_DISTANCE], [atRest, collapsed], 'clamp');
}

interface Props {
  countLabel?: string;
  onBack: () => void;
  query: string;
  onQueryChange: (query: string) => void;
  autoFocus: boolean;
  isSearching: boolean;
  activeTab: BrandsTab;
  onTabChange: (tab: BrandsTab) => void;
  showTabs: boolean;
  scrollY: SharedValue<number>;
}

/** As the list scrolls, the title moves up beside the way back, and field and tabs follow it. */
export function BrandsScreenHeader(props: Props) {
  const { countLabel, onQueryChange, showTabs, scrollY } = props;
  const t = useTranslations('components.pages.brands');
  const [titleWidth, setTitleWidth] = useState(0);
  // How far the title must move for its middle to reach the middle of the window. With a window of
  // 390 and a title of 200, its middle goes from 116 to 195, so 79. Scaling works around the
  // title's own middle and leaves this sum true. Until the title is measured its width counts as
  // 0, which does not show at rest, where the shift is 0.
  const toCentre = useWindowDimensions().width / 2 - SIDE - titleWidth / 2;

  // Without tabs the frame ends higher, at 178 and then 112. These heights belong with the tops of
  // search and tabs below, and must change with them.
  const frame = useAnimatedStyle(() => ({
    height: showTabs ? collapsing(scrollY.get(), 236, 162) : collapsing(scrollY.get(), 178, 112),
  }));
  // The order matters: moves come before the scale, so they are in full points. After a scale of
  // 0.56, a move of -42 would carry the title only about 23.5.
  const title = useAnimatedStyle(() => ({
    transform: [
      { translateX: collapsing(scrollY.get(), 0, toCentre) },
      { translateY: collapsing(scrollY.get(), 0, -42) },
      { scale: collapsing(scrollY.get(), 1, COLLAPSED_TITLE_SCALE) },
    ],
  }));
  // The count fades early because the search field rises over its place: when the count is gone,
  // the field's top has come from 120 to 97.6.
  const count = useAnimatedStyle(() => ({
    opacity: collapsing(scrollY.get(), 1, 0, COUNT_FADE_DISTANCE),
    transform: [{ translateY: collapsing(scrollY.get(), 0, -8, COUNT_FADE_DISTANCE) }],
  }));
  // Field and tabs rise over the same distance, and the step between their tops narrows only from
  // 58 to 54.
  const search = useAnimatedStyle(() => ({ top: collapsing(scrollY.get(), 120, 56) }));
  const tabs = useAnimatedStyle(() => ({ top: collapsing(scrollY.get(), 178, 110) }));

  // Typing and submitting go to the same handler. The title's width is taken from layout, which
  // transforms do not change, so collapsing it does not disturb toCentre.
  return (
    <Animated.View style={[styles.header, frame]}>
      <View style={styles.toolbar}>
        <IconAction
          size={38}
          accessibilityLabel={t('backAria')}
          onPress={props.onBack}
          testID="shop-by-brand-back-button"
        >
          <ChevronLeftIcon size={22} color={greys.ink} />
        </IconAction>
      </View>
      <Animated.View
        style={[styles.titleBox, title]}
        onLayout={({ nativeEvent }) => setTitleWidth(nativeEvent.layout.width)}
      >
        <AppText accessibilityRole="header" size={32} style={styles.title}>
          {t('title')}
        </AppText>
      </Animated.View>
      <Animated.View style={[styles.countBox, count]}>
        <AppText size="sm" style={styles.count}>
          {countLabel}
        </AppText>
      </Animated.View>
      <Animated.View style={[styles.wide, search]}>
        <SearchBar
          variant="pill"
          noOuterPadding
          placeholder={t('searchPlaceholder')}
          value={props.query}
          onChangeText={onQueryChange}
          onSearch={onQueryChange}
          autoFocus={props.autoFocus}
          isLoading={props.isSearching}
        />
      </Animated.View>
      {showTabs && (
        <Animated.View style={[styles.wide, tabs]}>
          <GlassSegmentedControl
            tone="light"
            options={[
              { value: 'alpha', label: t('tabAlphabetical') },
              { value: 'popular', label: t('tabPopular') },
              { value: 'following', label: t('tabFollowing') },
            ]}
            value={props.activeTab}
            onChange={props.onTabChange}
          />
        </Animated.View>
      )}
    </Animated.View>
  );
}

/**
 * The title takes no touches, so it cannot block the toolbar once it has moved up there.
 */
const styles = StyleSheet.create({
  header: { overflow: 'hidden' },
  toolbar: { alignItems: 'flex-start', paddingHorizontal: SIDE, paddingTop: 4 },
  titleBox: { position: 'absolute', top: 50, left: SIDE, pointerEvents: 'none' },
  title: { lineHeight: 36, letterSpacing: -1.28, fontWeight: '700', color: greys.title },
  countBox: { position: 'absolute', top: 90, left: SIDE },
  count: { lineHeight: 20, color: greys.muted },
  wide: { position: 'absolute', left: SIDE, right: SIDE },
});
