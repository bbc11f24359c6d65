import { Redirect, Stack, useSegments } from 'expo-router';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { useAuth } from '@/hooks/useAuth';
import { decideAdminAccess } from '@/lib/admin/access';
import { useProfileSettled, useUserProfileStore } from '@/stores/user-profile-store';

/** Keeps the admin pages from everybody who has no right to them. */
export function AdminLayout() {
  const { session, loading } = useAuth();
  const profile = useUserProfileStore((state) => state.profile);
  const hasProfileFailed = useUserProfileStore((state) => state.error !== null);
  const isProfileSettled = useProfileSettled();
  const screen = useSegments().at(-1);
  const isSignedOut = !loading && !session;
  const access = decideAdminAccess({ isSignedOut, profile, isProfileSettled, hasProfileFailed, screen });

  if (access === 'denied') return <Redirect href="/" />;
  if (access === 'undecided') return <ActivityIndicator color={greys.muted} style={styles.waiting} />;
  return <Stack screenOptions={{ headerShown: false }} />;
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: '#FFFFFF' } });
