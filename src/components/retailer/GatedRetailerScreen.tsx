import { Redirect } from 'expo-router';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { tints } from '@/components/design-system/tints';
import { useAuth } from '@/hooks/useAuth';
import {
  useHasMarketplaceAnswer,
  useMarketplaceCapabilities,
  useSelectedMarket,
} from '@/hooks/useMarketplace';
import { useProfileSettled, useUserProfileStore } from '@/stores/user-profile-store';

import { resolveRetailerAccess } from './retailerAccess';
import { RetailerDealsScreen, type RetailerKey } from './RetailerDealsScreen';

/** The page of a retailer that a market may switch off, or keep to admins. */
export function GatedRetailerScreen({ platform }: { platform: RetailerKey }) {
  const { session, loading } = useAuth();
  const decision = resolveRetailerAccess({
    retailerStateSettled: useHasMarketplaceAnswer(useSelectedMarket()),
    retailerState: useMarketplaceCapabilities().retailer_status?.[platform],
    authLoading: loading,
    hasSession: !!session,
    profileSettled: useProfileSettled(),
    profile: useUserProfileStore((state) => state.profile),
    profileError: useUserProfileStore((state) => state.error),
  });

  if (decision === 'pending') return <ActivityIndicator color={tints.strongOrange} style={styles.pending} />;
  if (decision === 'redirect') return <Redirect href="/" />;
  return <RetailerDealsScreen platform={platform} />;
}

const styles = StyleSheet.create({ pending: { flex: 1, backgroundColor: '#FFFFFF' } });
