import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { AppText } from '@/components/design-system/AppText';

export type RankBadgeTheme = Record<'fill' | 'stroke' | 'ribbon' | 'ribbonShade' | 'textColor', string>;

const theme = (fill: string, stroke: string, ribbon: string, ribbonShade: string): RankBadgeTheme => ({
  fill,
  stroke,
  ribbon,
  ribbonShade,
  textColor: '#FFFFFF',
});

/** Gold, silver, bronze, blue and violet. */
export const RANK_BADGE_THEMES = {
  1: theme('#FFC800', '#E5A100', '#F0B400', '#D4920A'),
  2: theme('#C5CCD4', '#8E99A4', '#B0B9C3', '#8E99A4'),
  3: theme('#E8925A', '#C46A35', '#D97D45', '#B85C2C'),
  4: theme('#5FA9F5', '#2F7FD1', '#4693E3', '#2668B3'),
  5: theme('#A78BFA', '#7C5CD6', '#9678EA', '#6D4FC2'),
};

export const getRankBadgeTheme = (rank: number): RankBadgeTheme | null =>
  RANK_BADGE_THEMES[rank as keyof typeof RANK_BADGE_THEMES] ?? null;

/** A medal with ribbons and a number on it. */
export const RankMedal = memo(function RankMedal({ rank, theme }: { rank: number; theme: RankBadgeTheme }) {
  return (
    <View style={styles.medal}>
      <Svg width={28} height={36} viewBox="0 0 28 36">
        <Path
          d="M11.5 20.5L5.5 33.5L10.2 30.2L14 22ZM16.5 20.5L22.5 33.5L17.8 30.2L14 22Z"
          fill={theme.ribbon}
        />
        <Path
          d="M11.5 20.5L10.2 30.2L14 22ZM16.5 20.5L17.8 30.2L14 22Z"
          fill={theme.ribbonShade}
          opacity={0.55}
        />
        <Circle cx={14} cy={13.5} r={11.5} fill={theme.fill} stroke={theme.stroke} strokeWidth={2} />
        <Path d="M4.5 16.5A9.5 9.5 0 0 0 23.5 16.5Z" fill={theme.stroke} opacity={0.22} />
      </Svg>
      <AppText size="sm" style={[styles.numeral, { color: theme.textColor }]}>
        {rank}
      </AppText>
    </View>
  );
});

const styles = StyleSheet.create({
  medal: { width: 28, height: 36, pointerEvents: 'none' },
  numeral: {
    position: 'absolute',
    top: 5.5,
    width: 28,
    lineHeight: 16,
    textAlign: 'center',
    fontWeight: '800',
    includeFontPadding: false,
  },
});
