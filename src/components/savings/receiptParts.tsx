import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { useLocale, useTranslations } from 'use-intl';

import { AppText, type AppTextProps } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import type { UserSavingsResponse } from '@korvanta/api';

import { headlineAmount, rankOf } from './savingsFigures';

export const SAVINGS_ORANGE = tints.buttonOrange;
export const SAVINGS_GREEN = tints.green;

/** A price tag with its hole, on a square of 24. */
export const TAG_OUTLINE =
  'M4 2h7.2a2 2 0 0 1 1.4.6l8.7 8.7a2.4 2.4 0 0 1 0 3.4l-6.6 6.6a2.4 2.4 0 0 1-3.4 0l-8.7-8.7a2 2 0 0 1-.6-1.4V4a2 2 0 0 1 2-2ZM7.5 7.5h.01';

/** A strip 9 high whose teeth, each 16 wide, point up. */
export const tornEdge = (teeth: number): string => `M0 8${'l8-8 8 8'.repeat(teeth)}V9H0Z`;

/** The savers' goal: the top 6 percent. */
const GOAL = 6;

/** The most that a bold figure takes of the font's size. */
const FIGURE_WIDTH = 0.62;

export function SavingsTag({ color = SAVINGS_ORANGE }: { color?: string }) {
  return (
    <Svg aria-hidden width={16} height={16} viewBox="0 0 24 24">
      <Path
        d={TAG_OUTLINE}
        fill="none"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** Without a rank it shows the goal, never a figure. */
export function RankStamp({
  percentile,
  style,
}: {
  percentile?: number | null;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useTranslations('components.savings');
  const rank = rankOf(percentile);
  const color = rank && rank.top <= GOAL ? SAVINGS_GREEN : '#B8BEC7';
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={rank ? t('rankA11y', { percent: rank.ahead }) : t('rankUnavailableA11y')}
      style={[styles.stamp, { borderColor: color }, style]}
    >
      <AppText size={rank ? 15 : 12} style={[styles.stampText, { color }]}>
        {rank ? t('rankTop', { percent: rank.top }) : t('rankKeepSaving')}
      </AppText>
      <AppText size={9} style={[styles.stampText, { color }]}>
        {t(rank ? 'rankSavers' : 'rankGoal')}
      </AppText>
    </View>
  );
}

export function ReceiptEdge({ bottom = false }: { bottom?: boolean }) {
  return (
    <View aria-hidden style={bottom ? styles.bottomEdge : styles.topEdge}>
      <Svg width="100%" height={9} viewBox="0 0 352 9" preserveAspectRatio="none">
        <Path d={tornEdge(22)} fill="#FFFFFF" />
      </Svg>
    </View>
  );
}

/** A dashed line across the paper, or the dots that lead from a title to its amount. */
export function ReceiptRule({ dotted = false }: { dotted?: boolean }) {
  return (
    <Svg aria-hidden width="100%" height={2}>
      <Line x1={0} y1={1} x2="100%" y2={1} stroke={greys.outline} strokeDasharray={dotted ? '1 3' : '3 3'} />
    </Svg>
  );
}

export function ReceiptLabel({ style, ...props }: AppTextProps) {
  return <AppText size={11} {...props} style={[styles.label, style]} />;
}

export function ReceiptHeading({ title, year }: { title: string; year: UserSavingsResponse['year'] }) {
  const t = useTranslations('components.savings');
  return (
    <View style={styles.heading}>
      <SavingsTag />
      <ReceiptLabel style={styles.filling}>{title}</ReceiptLabel>
      <ReceiptLabel>{year ?? t('allTime')}</ReceiptLabel>
    </View>
  );
}

/** The sum on one line, as large as fits, and its stamp. */
export function ReceiptTotal({ data, size }: { data: UserSavingsResponse; size: number }) {
  const amount = headlineAmount(data, useLocale());
  const [room, setRoom] = useState(0);
  const fitted = room > 0 ? Math.min(size, Math.floor(room / (amount.length * FIGURE_WIDTH))) : size;
  return (
    <View style={styles.total}>
      <View style={styles.filling} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
        <AppText size={fitted} numberOfLines={1} style={[styles.amount, { lineHeight: size * 1.25 }]}>
          {amount}
        </AppText>
      </View>
      <RankStamp percentile={data.yearly_percentile} />
    </View>
  );
}

const styles = StyleSheet.create({
  stamp: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 2.5,
    borderRadius: 8,
    transform: [{ rotate: '-8deg' }],
  },
  stampText: { fontWeight: '800', letterSpacing: 0.6, textAlign: 'center' },
  // The edges reach under the paper, so that no seam shows between them.
  topEdge: { marginBottom: -1 },
  bottomEdge: { marginTop: -1, transform: [{ rotate: '180deg' }] },
  label: { color: greys.muted, fontWeight: '700', letterSpacing: 1.2, textTransform: 'uppercase' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  filling: { flex: 1, minWidth: 0 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  amount: { color: greys.ink, fontWeight: '800' },
});
