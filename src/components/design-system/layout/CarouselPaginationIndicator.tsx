import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Box } from '../Box';

interface CarouselPaginationIndicatorProps {
  count: number;
  /** The page shown, from 0. */
  activeIndex: number;
  /** What the pages are: "Images". */
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
}

/** Page dots; nothing for a single page. */
export function CarouselPaginationIndicator({
  count,
  activeIndex,
  accessibilityLabel,
  style,
}: CarouselPaginationIndicatorProps) {
  if (count <= 1) return null;
  const now = Math.min(Math.max(activeIndex + 1, 1), count);
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={now}
      style={[styles.capsule, style]}
    >
      {Array.from({ length: count }, (_, index) => (
        <Box key={index} style={[styles.dot, index === activeIndex && styles.activeDot]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 9,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: 'rgba(34, 34, 34, 0.72)',
    opacity: 0.55,
  },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  activeDot: { width: 14, backgroundColor: '#FFFFFF' },
});
