import {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  useBottomSheet,
} from '@gorhom/bottom-sheet';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { changePlace } from '@/lib/navigation/doublePress';

import { ClosingArea } from '../ClosingArea';
import { greys } from '../greys';

// The library's own parts speak English and call themselves sliders.

/** Dims the screen and takes its presses. */
export function SheetScrim({
  animatedIndex,
  style,
  opacity = 0.4,
  children,
}: PropsWithChildren<BottomSheetBackdropProps & { opacity?: number }>) {
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [-1, 0], [0, opacity], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style, styles.scrim, fade]}>{children}</Animated.View>
  );
}

export function ClosingSheetScrim(props: BottomSheetBackdropProps) {
  const t = useTranslations('common');
  const { close } = useBottomSheet();

  function leave() {
    // As the sheet sinks, presses already reach what lies beneath.
    changePlace();
    close();
  }

  return (
    <SheetScrim {...props}>
      <ClosingArea
        accessibilityLabel={t('close')}
        // The keyboard stays inside the sheet, and has Escape.
        tabIndex={-1}
        onPress={leave}
        testID="sheet-backdrop"
      />
    </SheetScrim>
  );
}

export function SheetBackground({ style }: BottomSheetBackgroundProps) {
  return <View style={[styles.background, style]} />;
}

export function SheetHandle({
  indicatorStyle,
}: BottomSheetHandleProps & { indicatorStyle?: StyleProp<ViewStyle> }) {
  return (
    <View style={styles.handle}>
      <View style={[styles.indicator, indicatorStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  scrim: { backgroundColor: '#000000' },
  background: {
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '#FFFFFF',
    pointerEvents: 'none',
  },
  handle: { alignItems: 'center', padding: 10 },
  indicator: { width: 30, height: 4, borderRadius: 4, backgroundColor: greys.line },
});
