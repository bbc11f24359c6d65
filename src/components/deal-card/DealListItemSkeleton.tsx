import { StyleSheet, View } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import { useIsTablet } from '@/components/design-system/useIsTablet';

import { rowFrame } from './row/rowFrame';

const PHONE = {
  picture: 104,
  line: 18,
  prices: [
    [60, 20],
    [50, 16],
    [40, 16],
  ],
};
const TABLET = {
  picture: 132,
  line: 22,
  prices: [
    [80, 28],
    [70, 20],
    [40, 16],
  ],
};

/** Keeps the place of a row while its list loads. */
export function DealListItemSkeleton() {
  const isTablet = useIsTablet();
  const { picture, line, prices } = isTablet ? TABLET : PHONE;
  return (
    <View
      testID="deal-list-item-skeleton"
      style={[rowFrame.row, rowFrame.padded, isTablet ? rowFrame.tablet : rowFrame.phone]}
    >
      <View style={styles.panel}>
        <SkeletonLoader width={picture} height={picture} borderRadius={10} />
      </View>
      <View style={rowFrame.texts}>
        <SkeletonLoader width={100} height={14} borderRadius={4} style={styles.store} />
        <SkeletonLoader width="95%" height={line} borderRadius={4} style={styles.firstLine} />
        <SkeletonLoader width="70%" height={line} borderRadius={4} style={styles.secondLine} />
        <View style={styles.prices}>
          {prices.map(([width, height]) => (
            <SkeletonLoader key={width} width={width} height={height} borderRadius={4} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 7, borderRadius: 14, backgroundColor: greys.fill },
  store: { marginBottom: 3.5 },
  firstLine: { marginBottom: 4 },
  secondLine: { marginBottom: 8 },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 7 },
});
