import { Redirect, Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { useAuth } from '@/hooks/useAuth';
import { decideAdminAccess } from '@/lib/admin/access';
import { useProfileSettled, useUserProfileStore } from '@/stores/user-profile-store';

function Gate({ screen, children }: { screen: string; children: ReactNode }) {
  const { session, loading } = useAuth();
  const profile = useUserProfileStore((state) => state.profile);
  const hasProfileFailed = useUserProfileStore((state) => state.error !== null);
  const isProfileSettled = useProfileSettled();
  const isSignedOut = !loading && !session;
  const access = decideAdminAccess({ isSignedOut, profile, isProfileSettled, hasProfileFailed, screen });

  if (access === 'denied') return <Redirect href="/" />;
  if (access === 'undecided') return <ActivityIndicator color={greys.muted} style={styles.waiting} />;
  return children;
}

/**
 * Keeps the admin pages from everybody who has no right to them. Each page is asked for by its own name: until the
 * stack stands, the router does not tell which one is wanted.
 */
export function AdminLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => <Gate screen={route.name}>{children}</Gate>}
    />
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: '#FFFFFF' } });
