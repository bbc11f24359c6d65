import { useState } from 'react';

import { PostHogProviderWrapper } from '@/components/analytics/PostHogProviderWrapper';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { withOtaProofLayout } from '@/components/test-run/withOtaProofLayout';
import { withCrashReporting } from '@/lib/platform/crashReporting';
import { ReadUnless } from '@/lib/platform/keyboard-and-reader/readerReach';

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
  const [isCovered, setIsCovered] = useState(false);
  return (
    <PostHogProviderWrapper>
      <TranslationProvider>
        <NativeQueryProvider>
          <SectionErrorBoundary name="OfflineGate">
            <OfflineGate onCover={setIsCovered} />
          </SectionErrorBoundary>
          <ReadUnless covered={isCovered}>{nest(ROOT_PROVIDERS, <RootLayoutNav />)}</ReadUnless>
        </NativeQueryProvider>
      </TranslationProvider>
      {mountAll(ROUTE_WATCHERS)}
    </PostHogProviderWrapper>
  );
}

export const RootLayout = isSignInWindow
  ? StartupSkeleton
  : withCrashReporting(withOtaProofLayout(MarketplaceRootLayout));
