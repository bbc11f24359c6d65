import { Stack } from 'expo-router';
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { retryableLazy } from '@/lib/retryableLazy';

// Every layout is part of the start, and the bar brings icons and texts along.
const ProfileBar = retryableLazy(async () => ({ default: (await import('./ProfileBar')).ProfileBar }));

/** The profile's pages under their bar. */
export function ProfileLayout() {
  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <View style={styles.bar}>
        <Suspense>
          <ProfileBar />
        </Suspense>
      </View>
      <Stack screenOptions={{ headerShown: false }} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: '#FFFFFF' },
  bar: { minHeight: 54 },
});
