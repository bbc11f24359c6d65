import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { AppModal } from '@/components/design-system/AppModal';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useReplay } from '@/components/design-system/useReplay';

import { ARROW_SIZE, tooltipPlace } from './tooltipPlace';

const SHOWN_FOR_MS = 3000;
const FADE_IN = { duration: 140 };

interface Props {
  anchor: LayoutRectangle;
  title: string;
  subtitle: string;
  onClose: () => void;
}

export function StaffTooltip({ anchor, title, subtitle, onClose }: Props) {
  const { width } = useWindowDimensions();
  const [bubble, setBubble] = useState<LayoutRectangle | null>(null);
  const opacity = useReplay(bubble ? 1 : 0, FADE_IN);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const { left, top, isAbove, arrowLeft } = tooltipPlace(anchor, bubble ?? { width, height: 0 }, width);

  const close = useEffectEvent(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close(), SHOWN_FOR_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <AppModal visible accessibilityLabel={title} onRequestClose={onClose}>
      <Pressable accessibilityRole="button" accessibilityLabel={title} onPress={onClose} style={styles.layer}>
        <Animated.View
          testID="community-staff-tooltip"
          onLayout={({ nativeEvent }) => setBubble(nativeEvent.layout)}
          style={[styles.bubble, { left, top }, fade]}
        >
          <View style={[styles.arrow, { left: arrowLeft, [isAbove ? 'bottom' : 'top']: -ARROW_SIZE / 2 }]} />
          <AppText size="sm" style={styles.title}>
            {title}
          </AppText>
          <AppText size="xs" style={styles.subtitle}>
            {subtitle}
          </AppText>
        </Animated.View>
      </Pressable>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  bubble: {
    position: 'absolute',
    maxWidth: 240,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: greys.ink,
  },
  arrow: {
    position: 'absolute',
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    backgroundColor: greys.ink,
    transform: [{ rotate: '45deg' }],
  },
  title: { fontWeight: '700', color: '#FFFFFF' },
  subtitle: { color: greys.outline },
});
