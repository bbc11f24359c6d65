import { DefaultTheme, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { useReferralCheck } from '@/components/analytics/useReferralCheck';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useFeatureFlag, useFeatureFlagPayload } from '@/hooks/useFeatureFlag';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { BottomSheetModalProvider } from '@/lib/platform/sheetProvider';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { checkOutage } from './checkOutage';
import { mountAll, nest } from './mountSlots';
import { isOutageOn, readOutageContent } from './outageContent';
import { OutageGateScreen } from './OutageGateScreen';
import { keepPlaceOverOutage } from './placeBeforeOutage';
import { activateQuickAction, useQuickActionCallback } from './quickActions';
import { RootStack } from './RootStack';
import { ScreenPresses } from './ScreenPresses';
import { APP_OVERLAYS, APP_TASKS, SCREEN_OVERLAYS, SCREEN_PROVIDERS, START_LOADS } from './slots';
import { StillStarting } from './StartupCover';
import { useModalPagesGiveWay } from './useModalPagesGiveWay';
import { useNavigationReadiness } from './useNavigationReadiness';
import { useReadyGate } from './useReadyGate';

/** What shows of a page until it has drawn itself. The router's own grey would flash before every white one. */
const WHITE_PAGES = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#FFFFFF' } };

/** Holds the app behind its gate: first the skeleton, then the outage screen if there is an outage, then the app. */
export function RootLayoutNav() {
  useEffect(() => START_LOADS.forEach((load) => load()), []);
  useReferralCheck(useAnalytics().track);
  useQuickActionCallback(activateQuickAction);
  const isReady = useReadyGate();
  const isOutage = isOutageOn(useFeatureFlag(FEATURE_FLAG_KEYS.OUTAGE_GATE));
  const outage = useFeatureFlagPayload(FEATURE_FLAG_KEYS.OUTAGE_GATE);
  const posthog = usePostHog();
  useEffect(() => {
    if (isOutage) keepPlaceOverOutage();
  }, [isOutage]);

  if (!isReady) return <StillStarting />;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {isOutage ? (
        <OutageGateScreen
          {...readOutageContent(outage)}
          onCheckStatus={() => void checkOutage(posthog).catch(() => {})}
        />
      ) : (
        <AppTree />
      )}
    </SafeAreaProvider>
  );
}

function AppTree() {
  useNavigationReadiness();
  useModalPagesGiveWay();
  useEffect(() => APP_TASKS.forEach((task) => task()), []);
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <ScreenPresses>
        <BottomSheetModalProvider>
          {nest(
            SCREEN_PROVIDERS,
            // A sheet is drawn by the nearest provider: from this one, those of screens reach likes, favorites and the rest.
            <BottomSheetModalProvider>
              <ThemeProvider value={WHITE_PAGES}>
                <RootStack />
              </ThemeProvider>
              <StatusBar style="dark" />
              {mountAll(SCREEN_OVERLAYS)}
            </BottomSheetModalProvider>,
          )}
        </BottomSheetModalProvider>
        {mountAll(APP_OVERLAYS)}
      </ScreenPresses>
    </GestureHandlerRootView>
  );
}
