import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { prefetchCalendar } from '@/components/calendar/prefetchCalendar';
import { CalendarIcon, HeartIcon } from '@/components/design-system/firstIcons';
import { PinnedGlassBackdrop } from '@/components/design-system/glass/PinnedGlassBackdrop';
import { IconAction } from '@/components/design-system/icon-action';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from '@/components/design-system/interactiveIcon';
import { useInert } from '@/components/design-system/useInert';
import { SEARCH_BAR_HOME_HEIGHT, SearchBarHome } from '@/components/search/SearchBarHome';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { pushOnce } from '@/lib/navigation/moves';
import { platformName } from '@/lib/platform/device';
import { HOME_SURFACE_COLOR } from '@/stores/home-ambient-store';

import {
  getHomeHeaderAmbientBottomInset,
  HOME_GLASS_BLEED,
  HOME_GUTTER,
  HOME_QUICK_ACTIONS_HEIGHT,
  HOME_SEARCH_ROW_HEIGHT,
  HOME_SEARCH_TO_QUICK_ACTIONS_GAP,
  shouldKeepHomeHeaderBackdropVisible,
} from '../homeLayout';
import { AmbientLayer } from './AmbientLayer';
import { clamped, fadingOut, type Handoff } from './handoff';
import { useChromeInsets } from './useChromeInsets';
import { HomeQuickActions, type QuickActionHandlers } from '../quick-actions/HomeQuickActions';

const QUICK_ACTIONS_COLLAPSE_DISTANCE = 52;
const QUICK_ACTIONS_TOUCH_CUT_OFF = 20;
const GLASS_DISTANCE = 64;
const KEEPS_BACKDROP = shouldKeepHomeHeaderBackdropVisible(platformName);
const ICON = {
  size: INTERACTIVE_ICON_SIZE,
  color: INTERACTIVE_ICON_COLOR,
  strokeWidth: INTERACTIVE_ICON_STROKE_WIDTH,
};

interface HomeHeaderProps extends QuickActionHandlers {
  scrollY: SharedValue<number>;
  handoff: Handoff;
  /** The keyboard has reached a shortcut that is folded away. */
  onUnfold: () => void;
}

function openCalendar() {
  prefetchCalendar();
  pushOnce('/blog-calendar');
}

/** Search row and shortcuts, floating over the list until its filter bar takes their place. */
export function HomeHeader({ scrollY, handoff, onExplore, onViewAllStores, onUnfold }: HomeHeaderProps) {
  const { showCompactSearch, progress, reduceMotion } = handoff;
  const t = useTranslations('components.homeIndex');
  const { features } = useMarketplaceCapabilities();
  const { headerTopInset } = useWindowContentLayout();
  const sides = useChromeInsets();
  const controls = useInert(showCompactSearch);

  const leaving = useAnimatedStyle(() => ({
    opacity: fadingOut(progress.get()),
    transform: [{ translateY: reduceMotion ? 0 : -10 * progress.get() }],
  }));
  const surface = useAnimatedStyle(() => ({ opacity: clamped(scrollY.get(), [0, GLASS_DISTANCE], [1, 0]) }));
  const glass = useAnimatedStyle(() => ({
    opacity: KEEPS_BACKDROP ? 1 : clamped(scrollY.get(), [0, GLASS_DISTANCE], [0, 1]),
  }));
  const folding = useAnimatedStyle(() => {
    const folded = clamped(scrollY.get(), [0, QUICK_ACTIONS_COLLAPSE_DISTANCE], [0, 1]);
    return { height: HOME_QUICK_ACTIONS_HEIGHT * (1 - folded), transform: [{ translateY: -10 * folded }] };
  });
  const fading = useAnimatedStyle(() => ({
    opacity: clamped(scrollY.get(), [0, 12, 28], [1, 0.4, 0]),
    pointerEvents: scrollY.get() >= QUICK_ACTIONS_TOUCH_CUT_OFF ? 'none' : 'auto',
  }));

  return (
    <Animated.View
      style={[styles.header, { top: -headerTopInset, paddingTop: headerTopInset }, leaving]}
      testID="home-header"
    >
      <Animated.View style={[styles.surface, surface]}>
        <AmbientLayer />
      </Animated.View>
      <Animated.View style={[styles.glass, glass]}>
        <PinnedGlassBackdrop
          surfaceColor={HOME_SURFACE_COLOR}
          bleed={HOME_GLASS_BLEED}
          controlsBottomPadding={HOME_SEARCH_TO_QUICK_ACTIONS_GAP}
          statusBarStrip
        />
      </Animated.View>
      <View
        ref={controls}
        aria-hidden={showCompactSearch}
        style={[sides, showCompactSearch ? styles.untouchable : styles.controls]}
      >
        <View style={styles.searchRow}>
          <View style={styles.search}>
            <SearchBarHome glass noOuterPadding />
          </View>
          <IconAction
            size={SEARCH_BAR_HOME_HEIGHT}
            accessibilityLabel={t('favoritesAriaLabel')}
            onPress={() => pushOnce('/favorites')}
          >
            <HeartIcon {...ICON} />
          </IconAction>
          {features.collections && (
            <IconAction
              size={SEARCH_BAR_HOME_HEIGHT}
              accessibilityLabel={t('calendarAriaLabel')}
              onPress={openCalendar}
            >
              <CalendarIcon {...ICON} />
            </IconAction>
          )}
        </View>
        <HomeQuickActions
          onExplore={onExplore}
          onViewAllStores={onViewAllStores}
          onFocus={() => scrollY.get() >= QUICK_ACTIONS_TOUCH_CUT_OFF && onUnfold()}
          containerStyle={[styles.quickActions, folding, fading]}
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0, zIndex: 20, pointerEvents: 'box-none' },
  surface: {
    ...StyleSheet.absoluteFill,
    bottom: getHomeHeaderAmbientBottomInset(platformName),
    overflow: 'hidden',
    backgroundColor: HOME_SURFACE_COLOR,
    pointerEvents: 'none',
  },
  glass: { ...StyleSheet.absoluteFill, bottom: -HOME_GLASS_BLEED, pointerEvents: 'none' },
  controls: { pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  searchRow: {
    height: HOME_SEARCH_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: HOME_GUTTER,
    pointerEvents: 'box-none',
  },
  search: { flex: 1 },
  quickActions: { marginTop: HOME_SEARCH_TO_QUICK_ACTIONS_GAP, overflow: 'hidden' },
});
