import { create } from 'zustand';

import { prefetchMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { prefetchHomePage } from '@/lib/deals/earlyHomePage';
import { getPreferredLocale, loadTranslation } from '@/lib/locale';
import { atNewStart } from '@/lib/newStart';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { completeAuthSession } from '@/lib/platform/webBrowser';
import { prefetchSeasonalCollections } from '@/lib/seasonal/earlySeasonalCollections';
import { initializeNativeMarketplace } from '@/stores/marketplace-store';

import { moveOldStorage } from './moveOldStorage';
import { startApp } from './startApp';
import { startsAtHome } from './startsAtHome';

/** The window of a sign-in page only hands its link to the app that opened it. */
export const isSignInWindow = completeAuthSession();

let retry: (() => void) | undefined;
// Android takes the dialog away with the screens, and shows none without them.
atNewStart(() => retry?.());

/** There is no way past a market that cannot be loaded: the dialog offers another try, as often as it takes. */
const chooseMarket = (): Promise<void> =>
  initializeNativeMarketplace().catch(
    () =>
      new Promise((resolve) => {
        retry = () => {
          retry = undefined;
          resolve(chooseMarket());
        };
        showSystemAlert(
          'Country switch failed',
          'Please retry to safely load your selected country.',
          [{ text: 'Retry', onPress: retry }],
          { onDismiss: retry },
        );
      }),
  );

/** Whether market, language and what is stored are there. */
export const useIsPrepared = create(() => false);

async function prepare(): Promise<void> {
  const choice = chooseMarket();
  if (startsAtHome()) prefetchSeasonalCollections(choice);
  await choice;
  const isStorageMoved = moveOldStorage();
  prefetchMarketplaceCapabilities();
  if (startsAtHome()) prefetchHomePage();
  await loadTranslation(getPreferredLocale());
  await isStorageMoved;
  useIsPrepared.setState(true);
}

// Running this file begins the start, once.
if (!isSignInWindow) {
  startApp();
  void prepare();
}
