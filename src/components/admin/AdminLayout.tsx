import { Redirect, Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { useAuth } from '@/hooks/useAuth';
import { decideAdminAccess } from '@/lib/admin/access';
import { useProfileSettled, useUserProfileStore } from '@/stores/user-profile-store';

function useAdminAccess(screen?: string) {
  const { session, loading } = useAuth();
  const profile = useUserProfileStore((state) => state.profile);
  const hasProfileFailed = useUserProfileStore((state) => state.error !== null);
  const isProfileSettled = useProfileSettled();
  const isSignedOut = !loading && !session;
  return decideAdminAccess({ isSignedOut, profile, isProfileSettled, hasProfileFailed, screen });
}

function Gate({ screen, children }: { screen: string; children: ReactNode }) {
  const access = useAdminAccess(screen);
  if (access === 'denied') return <Redirect href="/" />;
  return access === 'undecided' ? null : children;
}

/**
 * Keeps the admin pages from everybody who has no right to them. Each page is asked for by its own name: until the
 * stack stands, the router does not tell which one is wanted.
 */
export function AdminLayout() {
  // A stack that stands before the one within it does leaves the browser's history without the inner page.
  if (useAdminAccess() === 'undecided')
    return <ActivityIndicator color={greys.muted} style={styles.waiting} />;
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => <Gate screen={route.name}>{children}</Gate>}
    />
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: '#FFFFFF' } });
