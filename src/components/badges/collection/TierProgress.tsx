import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type MyBadge, tierBandProgress } from '@korvanta/user-badges';

import { GAME_COLORS } from '../gameColors';

/** How far a badge has come from its tier towards the next. `style` gives the track its size. */
export function TierProgress({ badge, style }: { badge: MyBadge; style: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.track, style]}>
      <View style={[styles.fill, { width: `${tierBandProgress(badge) * 100}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: 999, backgroundColor: GAME_COLORS.track },
  fill: { height: '100%', borderRadius: 999, backgroundColor: GAME_COLORS.primary },
});
