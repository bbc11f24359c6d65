import { StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { greys } from '../greys';

/** The product's name in type, its first letter in a round mark. */
export function AdaptiveHomeWordmark() {
  return (
    <View accessible accessibilityRole="image" accessibilityLabel="Korvanta" style={styles.row}>
      <View style={styles.mark}>
        <AppText style={styles.letter}>K</AppText>
      </View>
      <AppText style={styles.tail}>orvanta</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  mark: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    borderWidth: 1,
    borderColor: greys.fill,
    boxShadow: '0px 1px 3px rgba(15, 23, 42, 0.08)',
  },
  letter: { fontSize: 20, lineHeight: 23, fontWeight: '800', letterSpacing: -0.5, color: '#11181C' },
  tail: { fontSize: 25, lineHeight: 30, fontWeight: '800', letterSpacing: -1.1, color: '#11181C' },
});
