import { PostHogProviderWrapper } from '@/components/analytics/PostHogProviderWrapper';
import { withOtaProofLayout } from '@/components/test-run/withOtaProofLayout';
import { withCrashReporting } from '@/lib/platform/crash-reporting';

import { mountAll, nest } from './mountSlots';
import { NativeQueryProvider } from './NativeQueryProvider';
import { OfflineGate } from './OfflineGate';
import { isSignInWindow, useIsPrepared } from './prepareApp';
import { RootLayoutNav } from './RootLayoutNav';
import { ROOT_PROVIDERS, ROUTE_WATCHERS } from './slots';
import { StartupCover, StillStarting } from './StartupCover';
import { StartupSkeleton } from './StartupSkeleton';
import { TranslationProvider } from './TranslationProvider';

/** Nothing but the skeleton is drawn before market and language are there: prices, texts and screens need them. */
function MarketplaceRootLayout() {
  const isReady = useIsPrepared();
  return (
    <>
      {isReady ? <ReadyAppRootLayout /> : <StillStarting />}
      <StartupCover />
    </>
  );
}

function ReadyAppRootLayout() {
  return (
    <PostHogProviderWrapper>
      <TranslationProvider>
        <NativeQueryProvider>
          {mountAll([OfflineGate])}
          {nest(ROOT_PROVIDERS, <RootLayoutNav />)}
        </NativeQueryProvider>
      </TranslationProvider>
      {mountAll(ROUTE_WATCHERS)}
    </PostHogProviderWrapper>
  );
}

export const RootLayout = isSignInWindow
  ? StartupSkeleton
  : withCrashReporting(withOtaProofLayout(MarketplaceRootLayout));
