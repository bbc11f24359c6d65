import { memo } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { greys } from '@/components/design-system/greys';

import { cardFrame } from './card/cardFrame';

interface SimpleSkeletonProps {
  width: DimensionValue;
  height: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A grey block that stands still. */
export function SimpleSkeleton({ width, height, borderRadius = 4, style }: SimpleSkeletonProps) {
  return <View style={[styles.block, { width, height, borderRadius }, style]} />;
}

type DealCardSkeletonProps = {
  /** Used only if the height is given. */
  imageHeightRatio?: number;
} & ({ width: number; height?: number } | { width: DimensionValue; height: number });

/** Keeps the place of a card while its deal loads. */
export const DealCardSkeleton = memo(function DealCardSkeleton({
  width,
  height,
  imageHeightRatio = 0.5,
}: DealCardSkeletonProps) {
  const pictureHeight = height === undefined ? Number(width) * 0.8 : height * imageHeightRatio;
  return (
    <View testID="deal-card-skeleton" style={[cardFrame.card, styles.card, { width, height }]}>
      <View style={[styles.panel, { height: pictureHeight - 2 * PANEL_INSET }]}>
        <SimpleSkeleton width="100%" height="100%" borderRadius={10} />
      </View>
      <View style={styles.content}>
        <SimpleSkeleton width="100%" height={10} style={styles.firstLine} />
        <SimpleSkeleton width="80%" height={10} style={styles.secondLine} />
        <View style={styles.row}>
          <SimpleSkeleton width={48} height={20} borderRadius={6} />
          <SimpleSkeleton width={70} height={18} borderRadius={6} />
        </View>
        <View style={styles.row}>
          <SimpleSkeleton width={60} height={20} />
          <SimpleSkeleton width={45} height={14} />
        </View>
        <SimpleSkeleton width={90} height={20} borderRadius={6} style={styles.footer} />
      </View>
    </View>
  );
});

const PANEL_INSET = 3.5;

const styles = StyleSheet.create({
  block: { backgroundColor: greys.line },
  card: { overflow: 'hidden' },
  panel: { margin: PANEL_INSET, padding: 7, borderRadius: 20, backgroundColor: greys.fill },
  content: { flexGrow: 1, paddingHorizontal: 17.5, paddingTop: 10.5, paddingBottom: 12.25 },
  firstLine: { marginBottom: 4 },
  secondLine: { marginBottom: 7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, marginBottom: 3.5 },
  footer: { marginTop: 'auto' },
});
