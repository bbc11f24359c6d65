import { useEffect, useState } from 'react';

import { PostHogProviderWrapper } from '@/components/analytics/PostHogProviderWrapper';
import { withOtaProofLayout } from '@/components/test-run/withOtaProofLayout';
import { prefetchHomePage } from '@/lib/deals/earlyHomePage';
import { getPreferredLocale, loadTranslation } from '@/lib/locale';
import { withCrashReporting } from '@/lib/platform/crash-reporting';
import { showSystemAlert } from '@/lib/platform/system-alert';
import { completeAuthSession } from '@/lib/platform/web-browser';
import { initializeNativeMarketplace } from '@/stores/marketplace-store';

import { mountAll, nest } from './mountSlots';
import { NativeQueryProvider } from './NativeQueryProvider';
import { OfflineGate } from './OfflineGate';
import { RootLayoutNav } from './RootLayoutNav';
import { ROOT_PROVIDERS, ROUTE_WATCHERS } from './slots';
import { startApp } from './startApp';
import { startsAtHome } from './startsAtHome';
import { StartupCover, StillStarting } from './StartupCover';
import { StartupSkeleton } from './StartupSkeleton';
import { TranslationProvider } from './TranslationProvider';

/** The window of a sign-in page only hands its link to the app that opened it. */
const isSignInWindow = completeAuthSession();
if (!isSignInWindow) startApp();

/** There is no way past a market that cannot be loaded: the dialog offers another try, as often as it takes. */
const chooseMarket = (): Promise<void> =>
  initializeNativeMarketplace().catch(
    () =>
      new Promise((resolve) => {
        showSystemAlert('Country switch failed', 'Please retry to safely load your selected country.', [
          { text: 'Retry', onPress: () => resolve(chooseMarket()) },
        ]);
      }),
  );

/** Nothing but the skeleton is drawn before market and language are there: prices, texts and screens need them. */
function MarketplaceRootLayout() {
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    let isMounted = true;
    void chooseMarket()
      .then(() => {
        if (startsAtHome()) prefetchHomePage();
        return loadTranslation(getPreferredLocale());
      })
      .then(() => isMounted && setIsReady(true));
    return () => {
      isMounted = false;
    };
  }, []);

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
