import { Link, usePathname } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';

/** Stands in for a screen that is still to come: its address and a way home. */
export function NotBuiltScreen() {
  const pathname = usePathname();
  return (
    <View style={styles.screen}>
      <Text style={styles.route}>{pathname}</Text>
      <Link href="/(tabs)/home" style={styles.home}>
        Korvanta
      </Link>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  route: { fontSize: 16, color: '#1a1a1a' },
  home: { fontSize: 16, fontWeight: '700', color: '#e5541a', padding: 12 },
});
