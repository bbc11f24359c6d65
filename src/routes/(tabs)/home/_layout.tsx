import { Stack } from 'expo-router';

import { StackWithBase } from '@/components/app-shell/StackWithBase';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';

export const unstable_settings = { anchor: 'index' };

export default function HomeLayout() {
  const { features } = useMarketplaceCapabilities();
  return (
    <StackWithBase base="index" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Protected guard={features.curated_collections}>
        <Stack.Screen name="collections" />
      </Stack.Protected>
      <Stack.Protected guard={features.promo_codes}>
        <Stack.Screen name="promo-codes" />
      </Stack.Protected>
    </StackWithBase>
  );
}
