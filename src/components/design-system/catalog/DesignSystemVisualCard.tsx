import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';

export const VISUAL_CARD_WIDTH = 196;
export const VISUAL_CARD_PREVIEW_HEIGHT = 144;

interface Props {
  title: string;
  /** Shown at rest: no touch reaches it. */
  preview: ReactNode;
  onPress: () => void;
  onLongPress?: () => void;
  accessibilityHint?: string;
  testID: string;
}

/** A card of the catalog: a picture of a component with its name below. */
export function DesignSystemVisualCard({
  title,
  preview,
  onPress,
  onLongPress,
  accessibilityHint,
  testID,
}: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.frame}>{preview}</View>
      <AppText aria-hidden numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      {/* Over the picture, not around it: the component in it may be a button itself. */}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        accessibilityHint={accessibilityHint}
        onPress={onPress}
        onLongPress={onLongPress}
        style={StyleSheet.absoluteFill}
        testID={testID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: VISUAL_CARD_WIDTH, gap: 10 },
  frame: {
    height: VISUAL_CARD_PREVIEW_HEIGHT,
    borderRadius: 20,
    borderCurve: 'continuous',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(23,32,51,0.06)',
    backgroundColor: '#FFFFFF',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  title: {
    minHeight: 38,
    paddingHorizontal: 3,
    fontSize: 15,
    lineHeight: 19,
    fontWeight: '600',
    color: '#202839',
  },
});
