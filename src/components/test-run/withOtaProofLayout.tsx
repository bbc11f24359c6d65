import { Stack, useSegments } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { useEffect, type ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { isRevylTestRuntime } from '@/lib/revyl/runtime';

const PROOF_ROUTE = 'revyl-ota-proof';

function RevylOtaProofLayout() {
  useEffect(() => void SplashScreen.hideAsync().catch(() => {}), []);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <Stack screenOptions={{ headerShown: false }}>
        <Stack.Screen name={PROOF_ROUTE} />
      </Stack>
    </SafeAreaProvider>
  );
}

/** In a test run the update proof stands without the app around it, whose own update checks would interfere. */
export function withOtaProofLayout(AppLayout: ComponentType): ComponentType {
  if (!isRevylTestRuntime()) return AppLayout;
  return function RevylRootLayout() {
    return useSegments()[0] === PROOF_ROUTE ? <RevylOtaProofLayout /> : <AppLayout />;
  };
}
