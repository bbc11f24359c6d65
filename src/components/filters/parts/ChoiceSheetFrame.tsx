import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { BlurView } from 'expo-blur';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';

import type { SheetState } from '../useFilterSheet';
import { FilterSheetHeader, sheetColumn } from './FilterSheetHeader';

const FADE_HEIGHT = 40;
const FADE_COLORS = [0, 0.55, 0.92, 1].map((alpha) => `rgba(255, 255, 255, ${alpha})`);

export interface ChoiceSheetProps extends PropsWithChildren {
  sheet: SheetState;
  title: string;
}

/** A sheet as high as its choices. Where they don't fit, they scroll under its title and fade out at the bottom. */
export function ChoiceSheetFrame({ sheet, title, children }: ChoiceSheetProps) {
  const fadeHeight = FADE_HEIGHT + useSafeAreaInsets().bottom;
  return (
    <AppBottomSheet {...sheet}>
      {/* The library's own frame reaches below the window. */}
      <View style={styles.frame}>
        <BottomSheetScrollView
          stickyHeaderIndices={[0]}
          contentContainerStyle={{ paddingBottom: fadeHeight + 12 }}
        >
          <FilterSheetHeader title={title} onClose={sheet.onClose} />
          <View style={sheetColumn}>{children}</View>
        </BottomSheetScrollView>
        <View style={[styles.fade, { height: fadeHeight }]}>
          <BlurView intensity={8} tint="light" style={StyleSheet.absoluteFill} />
          <LinearGradient
            colors={FADE_COLORS}
            locations={[0, 0.35, 0.65, 1]}
            style={StyleSheet.absoluteFill}
          />
        </View>
      </View>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
