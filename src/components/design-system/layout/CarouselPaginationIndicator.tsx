import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { Box } from '../Box';

interface CarouselPaginationIndicatorProps {
  count: number;
  /** The page shown, from 0. */
  activeIndex: number;
  /** What the pages are: "Images". */
  accessibilityLabel: string;
  /** A screen reader turns the pages by their dots. */
  onTurn: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}

const STEPS = { decrement: -1, increment: 1 };
const ACTIONS = Object.keys(STEPS).map((name) => ({ name }));

/** Page dots; nothing for a single page. */
export function CarouselPaginationIndicator({
  count,
  activeIndex,
  accessibilityLabel,
  onTurn,
  style,
}: CarouselPaginationIndicatorProps) {
  const t = useTranslations('common');
  if (count <= 1) return null;
  const now = Math.min(Math.max(activeIndex + 1, 1), count);

  function turn(step: number) {
    const page = now - 1 + step;
    if (page >= 0 && page < count) onTurn(page);
  }

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={now}
      // From the numbers alone, iOS would make a percentage.
      aria-valuetext={t('position', { current: now, total: count })}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) => turn(STEPS[nativeEvent.actionName as keyof typeof STEPS])}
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
