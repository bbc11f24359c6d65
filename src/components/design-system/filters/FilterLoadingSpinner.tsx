import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { greys } from '../greys';
import { tints } from '../tints';

/** Stands under the filters while their list loads anew. */
export function FilterLoadingSpinner({ message = 'Updating...' }: { message?: string }) {
  return (
    <View accessibilityLiveRegion="polite" style={styles.row}>
      <ActivityIndicator size="small" color={tints.orange} />
      <AppText size="xs" style={styles.message}>
        {message}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 6 },
  message: { color: greys.muted },
});
