import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';

import { AISLE_LABEL_GAP, CATEGORY_AISLE_GAP, getCategoryAisleLayout, NARROW_TILE } from './aisleLayout';

export const AISLE_TILE_RADIUS = 20;
/** The picture's size, as a share of the tile's side. */
export const AISLE_PICTURE_SHARE = 0.82;

export function useAisleLayout() {
  const { width, fontScale } = useWindowDimensions();
  return getCategoryAisleLayout(width, fontScale);
}

interface AisleTileProps extends PropsWithChildren {
  name: string;
  accessibilityLabel: string;
  onPress: () => void;
  testID: string;
}

/** A raised square with a picture in it, and a name below. */
export function AisleTile({ name, children, ...button }: AisleTileProps) {
  const { cardWidth, cardHeight } = useAisleLayout();
  // A long word may reach into the gaps on both sides.
  const nameWidth = cardWidth + CATEGORY_AISLE_GAP - 4;
  return (
    <View style={{ width: cardWidth, minHeight: cardHeight }}>
      <GamifiedCTAButton
        {...button}
        faceColor="#FFFFFF"
        lipColor="#E4E2DE"
        borderColor="#EDEBE7"
        borderRadius={AISLE_TILE_RADIUS}
        contentStyle={styles.square}
      >
        {children}
      </GamifiedCTAButton>
      {/* Only for touch: a screen reader has already read the button above. */}
      <Pressable aria-hidden accessible={false} tabIndex={-1} onPress={button.onPress} style={styles.label}>
        <AppText
          size={cardWidth < NARROW_TILE ? 'xs' : 'sm'}
          style={[styles.name, { width: nameWidth, maxWidth: nameWidth }]}
        >
          {name}
        </AppText>
      </Pressable>
    </View>
  );
}

/** Tiles side by side; a category has a dozen at most. */
export function AisleTileRow({ children, isStill }: PropsWithChildren<{ isStill?: boolean }>) {
  return (
    <ScrollView
      horizontal
      scrollEnabled={!isStill}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: CATEGORY_AISLE_GAP, paddingHorizontal: 16 },
  square: { width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  label: { alignSelf: 'center', paddingTop: AISLE_LABEL_GAP },
  name: {
    fontWeight: '600',
    textAlign: 'center',
    color: greys.ink,
  },
});
