import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { ChevronRightIcon } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';

import { TINTED_CARD_INK, tintedCardColors } from '../tintedCards';

interface Props extends PropsWithChildren {
  color: string;
  width: number;
  radius: number;
  lip: number;
  heading: ReactNode;
  chevronSize: number;
  /** The card as one button. It lies under the content, so that this can hold buttons of its own. */
  button: Pick<PressableProps, 'accessibilityLabel' | 'accessibilityHint' | 'onPress' | 'testID'>;
}

/** A card in the tints of one colour, on a darker lip. Its content must let through the touches it does not take. */
export function TintedCard({ color, width, radius, lip, heading, chevronSize, button, children }: Props) {
  const tints = tintedCardColors(color);
  return (
    <View
      style={[styles.card, { width, borderRadius: radius, paddingBottom: lip, backgroundColor: tints.lip }]}
    >
      <LinearGradient
        colors={[tints.top, tints.bottom]}
        style={[styles.face, { bottom: lip, borderRadius: radius }]}
      />
      <Pressable
        {...button}
        accessibilityRole="button"
        style={[StyleSheet.absoluteFill, { borderRadius: radius }]}
      />
      <View style={styles.content}>
        <View style={styles.header}>
          <View style={styles.heading}>{heading}</View>
          <View style={[styles.chevron, { backgroundColor: tints.chip }]}>
            <ChevronRightIcon size={chevronSize} color={TINTED_CARD_INK} />
          </View>
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { boxShadow: '0px 8px 14px rgba(15, 23, 42, 0.1)' },
  face: { ...StyleSheet.absoluteFill },
  content: { flexGrow: 1, gap: 10, padding: 10, pointerEvents: 'box-none' },
  header: { flexDirection: 'row', gap: 8, paddingLeft: 4, pointerEvents: 'none' },
  heading: { flex: 1, justifyContent: 'center' },
  chevron: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});
