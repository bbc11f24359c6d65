import { StyleSheet, View } from 'react-native';

import { SkeletonLoader } from './SkeletonLoader';

/** The profile tab while the profile is loading. */
export function ProfileSkeleton() {
  return (
    <View style={styles.screen}>
      <SkeletonLoader width={96} height={96} borderRadius={48} style={styles.below16} />
      <SkeletonLoader width={140} height={22} style={styles.below8} />
      <SkeletonLoader width={180} height={14} style={styles.below32} />
      <SkeletonLoader height={120} borderRadius={16} style={styles.below16} />
      <SkeletonLoader height={80} borderRadius={16} style={styles.below16} />
      <SkeletonLoader height={80} borderRadius={16} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', padding: 20, backgroundColor: '#FFFFFF' },
  below8: { marginBottom: 8 },
  below16: { marginBottom: 16 },
  below32: { marginBottom: 32 },
});
