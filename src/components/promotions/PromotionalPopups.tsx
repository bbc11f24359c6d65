import { useEffect, useRef, useState } from 'react';

import { later } from '@/components/app-shell/later';
import { useTutorialStore } from '@/components/onboarding/tutorial-store';
import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { usePromptHold, usePromptTurn } from '@/hooks/usePromptTurn';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { askModalPagesToGiveWay } from '@/lib/navigation/giveWay';
import {
  dismissPopup,
  loadPromotionalPopups,
  selectActivePopup,
  useActivePopup,
  useIsMandatoryUpdate,
  usePopupsInitialized,
  usePromotionalPopupStore,
} from '@/stores/promotional-popup-store';
import { useRouterStore } from '@/stores/router-store';
import { useUserProfileStore } from '@/stores/user-profile-store';
import type { PromotionalPopup } from '@korvanta/popup-logic';

// Asked for until it comes: a lost script must not let anybody past a mandatory update.
const Sheet = later(
  async () => (await import('./promotional-popup-sheet/PromotionalPopupSheet')).PromotionalPopupSheet,
);

/**
 * Selects once in a run of the app, as soon as the popups are there and it is known for whom: after the tutorial, in
 * which a guest may sign in. Only an update that must be made comes before it.
 */
function usePopupSelection() {
  const posthog = usePostHog();
  const isGuest = useAuth().user === null;
  const userId = useUserProfileStore((state) => state.profile?.id ?? null);
  const createdAt = useUserProfileStore((state) => state.profile?.created_at ?? null);
  const isReady = usePopupsInitialized() && (isGuest || userId !== null);
  const isTutorialOver = useTutorialStore(({ firstRun }) => firstRun === 'over');
  const hasSelected = useRef(false);

  useEffect(() => void loadPromotionalPopups(true), []);
  useEffect(() => {
    if (!isReady || hasSelected.current) return;
    let isCurrent = true;
    const isFlagOn = async (key: string) => posthog?.getFeatureFlag(key) === true;
    const complete = () => {
      const isFinal = isTutorialOver || usePromotionalPopupStore.getState().isMandatoryUpdate;
      hasSelected.current ||= isCurrent && isFinal;
    };
    selectActivePopup(createdAt, isFlagOn, userId, !isTutorialOver).then(complete, complete);
    return () => void (isCurrent = false);
  }, [isReady, isTutorialOver, createdAt, userId, posthog]);
}

/** The team's popup waits for its turn; an update that must be made waits for nothing. */
export function PromotionalPopups() {
  usePopupSelection();
  const active = useActivePopup();
  const isMandatory = useIsMandatoryUpdate();
  const { giveaways } = useMarketplaceCapabilities().features;
  const skipsTurn = usePromotionalPopupStore((state) => state.skipsTurn);
  const hasTurn = usePromptTurn(active !== null && giveaways && !isMandatory) || (skipsTurn && giveaways);
  usePromptHold('mandatory-update', isMandatory);

  // On an iPhone a modal page would lie over the sheet, and let the shopper past an update that must be made.
  const lockedPage = useRouterStore(({ pathname }) => isMandatory && pathname);
  useEffect(() => {
    if (lockedPage) askModalPagesToGiveWay();
  }, [lockedPage]);

  // It outlives the store's popup, until its sheet has gone.
  const [shown, setShown] = useState<PromotionalPopup | null>(null);
  if (active && active !== shown && (hasTurn || isMandatory)) setShown(active);
  if (!shown) return null;

  function forget() {
    if (active === shown) usePromotionalPopupStore.getState().clearActivePopup();
    setShown(null);
  }

  return (
    <Sheet
      key={shown.id}
      popup={shown}
      isMandatory={isMandatory}
      onDismiss={dismissPopup}
      onClosed={forget}
    />
  );
}
