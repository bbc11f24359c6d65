import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { VISUAL_CARD_WIDTH } from './DesignSystemVisualCard';

const CARD_GAP = 12;

interface Props {
  title: string;
  /** The cards, each a `DesignSystemVisualCard`. */
  children: ReactNode;
  testID: string;
}

/** A titled row of catalog cards that scrolls sideways, card by card. */
export function DesignSystemCarouselSection({ title, children, testID }: Props) {
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={VISUAL_CARD_WIDTH + CARD_GAP}
        contentContainerStyle={styles.cards}
        testID={testID}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  title: {
    paddingHorizontal: 20,
    fontSize: 20,
    fontWeight: '700',
    letterSpacing: -0.35,
    color: '#202839',
    textTransform: 'capitalize',
  },
  cards: { gap: CARD_GAP, paddingHorizontal: 16 },
});
