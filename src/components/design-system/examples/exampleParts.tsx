import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** For every handler that an example has no use for. */
export const doNothing = () => {};

export const SAMPLE_PROMO_CODE = 'SAVE20';

/** One below the other. */
export function ExampleStack({ gap = 12, children }: { gap?: number; children: ReactNode }) {
  return <View style={{ gap }}>{children}</View>;
}

/** Side by side, on as many lines as it takes. */
export function ExampleRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

/** One below the other, no wider than a phone. */
export function ExampleColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

/** Two cards a line. */
export function ExampleCardGrid({ children }: { children: ReactNode }) {
  return <View style={styles.cardGrid}>{children}</View>;
}

/** From one edge of the screen to the other. */
export function ExampleFullBleed({ gap, children }: { gap: number; children: ReactNode }) {
  return <View style={[styles.fullBleed, { gap }]}>{children}</View>;
}

export const exampleStyles = StyleSheet.create({ gridCard: { width: '47%' } });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  column: { width: '100%', maxWidth: 390, alignSelf: 'center', gap: 20 },
  cardGrid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  fullBleed: { marginHorizontal: -16 },
});
