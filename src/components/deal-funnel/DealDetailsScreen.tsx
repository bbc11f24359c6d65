import { useLocalSearchParams } from 'expo-router';

import { DealFunnelScreenContent } from './DealFunnelScreenContent';

export function DealDetailsScreen() {
  const { disableFunnel } = useLocalSearchParams();
  return <DealFunnelScreenContent fullPage={disableFunnel === 'true' || disableFunnel === '1'} />;
}
