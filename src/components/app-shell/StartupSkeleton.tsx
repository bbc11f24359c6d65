import * as SplashScreen from 'expo-splash-screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { greys } from '@/components/design-system/greys';

const PILL_WIDTHS = [82, 131, 123, 90];

/**
 * The home tab's outline, from the splash screen until the app is ready. It stands outside every provider, and has
 * a twin in public/index.html.
 */
export function StartupSkeleton() {
  useEffect(() => {
    SplashScreen.hideAsync().catch(() => {});
  }, []);

  const { top = 0, bottom = 0 } = initialWindowMetrics?.insets ?? {};
  return (
    <View
      testID="startup-skeleton"
      accessibilityRole="progressbar"
      style={[styles.screen, { paddingTop: top + 3 }]}
    >
      <View style={styles.row}>
        <View style={[styles.block, styles.searchBar]} />
        <View style={[styles.block, styles.circle]} />
        <View style={[styles.block, styles.circle]} />
      </View>
      <View style={[styles.row, styles.pills]}>
        {PILL_WIDTHS.map((width) => (
          <View key={width} style={[styles.block, styles.pill, { width }]} />
        ))}
      </View>
      <View style={[styles.block, styles.tabBar, { height: 58 + bottom }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', inset: 0, backgroundColor: greys.page },
  row: { flexDirection: 'row', gap: 7, paddingHorizontal: 14 },
  pills: { marginTop: 11, overflow: 'hidden' },
  block: { backgroundColor: '#FFFFFF' },
  searchBar: { flex: 1, height: 46, borderRadius: 23 },
  circle: { width: 46, height: 46, borderRadius: 23 },
  pill: { height: 36, borderRadius: 18, flexShrink: 0 },
  tabBar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
