import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { InfluencerHeader } from '@/components/design-system/page-header/InfluencerHeader';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';

import { type CategoryChoice, CategorySelector } from './CategorySelector';
import { TOP_DEALS_HEADER_SURFACE } from './constants';
import { TopDealsSearchPill } from './TopDealsSearchPill';

interface TopDealsHeaderChromeProps extends CategoryChoice {
  isLoading?: boolean;
  /** Lies over the content, on a dark scrim, and not above it. */
  overlay?: boolean;
}

const SEARCH_PILL = <TopDealsSearchPill />;
const FADE = [TOP_DEALS_HEADER_SURFACE, '#FFFFFF'];
const SCRIM = ['rgba(0,0,0,0.62)', 'rgba(0,0,0,0.38)', 'rgba(0,0,0,0.08)', 'rgba(0,0,0,0)'];
const SCRIM_STOPS = [0, 0.42, 0.82, 1];

/** The top of the tab: search and the collections. */
export function TopDealsHeaderChrome({ overlay = false, ...selector }: TopDealsHeaderChromeProps) {
  const { left, right } = useSafeAreaInsets();
  const { headerTopInset, contentInsets } = useWindowContentLayout();
  return (
    <View
      style={[
        styles.chrome,
        overlay ? styles.overlay : styles.surface,
        (left > 0 || right > 0) && styles.clipped,
        { paddingTop: headerTopInset + (overlay ? 4 : 0) },
      ]}
    >
      {overlay && <LinearGradient colors={SCRIM} locations={SCRIM_STOPS} style={styles.scrim} />}
      <View
        style={[
          styles.clipped,
          { marginLeft: left - contentInsets.left, marginRight: right - contentInsets.right },
        ]}
      >
        <InfluencerHeader transparent />
        <CategorySelector leadingItem={SEARCH_PILL} {...selector} />
      </View>
      {!overlay && <LinearGradient colors={FADE} style={styles.fade} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chrome: { zIndex: 20, pointerEvents: 'box-none' },
  surface: { backgroundColor: TOP_DEALS_HEADER_SURFACE },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0 },
  clipped: { overflow: 'hidden', pointerEvents: 'box-none' },
  scrim: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: -8, height: 8, pointerEvents: 'none' },
});
