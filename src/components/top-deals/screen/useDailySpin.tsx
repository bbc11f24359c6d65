import { useLocalSearchParams, useRouter } from 'expo-router';
import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useRef, useState } from 'react';

import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { useSpinReviewPrompt } from '@/components/reviews/useSpinReviewPrompt';
import {
  awardDailySpinEntries,
  checkDailySpinClaimed,
  type SpinAwardResult,
} from '@/components/spin-wheel/spinAwards';
import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useUserProfile } from '@/hooks/useUserProfile';
import { getEtDateString } from '@/lib/etTime';
import { waitForPromptTurn } from '@/lib/prompts/promptTurn';
import {
  getSpinPopupShownDate,
  isSpinPopupAdminResetActive,
  markSpinBoundaryHandled,
  setSpinPopupShownDate,
  shouldShowSpinPopup,
  wasSpinBoundaryHandled,
} from '@/lib/spinPopupGate';

const SpinWheelModal = lazySheet(async () => ({
  Sheet: (await import('@/components/spin-wheel/SpinWheelModal')).SpinWheelModal,
}));

/** Between one step of what follows a spin and the next. */
const PROMPT_DELAY_MS = 500;

interface Options {
  /** The first page of deals is still on its way. */
  initialLoading: boolean;
  /** Brings a shopper who is not there yet to the first deal after the top picks. */
  scrollToBoundary: () => void;
}

/** Offers the wheel once a day, where the top picks end, and whenever the address asks for it. */
export function useDailySpin({ initialLoading, scrollToBoundary }: Options) {
  const router = useRouter();
  const { showSpinWheel } = useLocalSearchParams<{ showSpinWheel?: string }>();
  const isFocused = useIsFocused();
  const hasGiveaways = useMarketplaceCapabilities().features.giveaways;
  const { user } = useAuth();
  const { refetch } = useUserProfile();
  const [isDue, setIsDue] = useState(false);
  const [visible, setVisible] = useState(false);
  const [bypassDailyLimit, setBypassDailyLimit] = useState(false);
  const [bonusSpinAvailable, setBonusSpinAvailable] = useState(false);
  const hasJustUsedBonus = useRef(false);

  const followUp = useSpinReviewPrompt(() => {
    setBonusSpinAvailable(true);
    setTimeout(() => setVisible(true), PROMPT_DELAY_MS);
  });

  usePromptHold('sheet', visible);
  const isAskedFor = showSpinWheel === 'true' && user !== null && !initialLoading;
  useEffect(() => {
    if (!hasGiveaways || !isFocused || visible || !(isDue || isAskedFor)) return;
    return waitForPromptTurn(() => {
      if (isAskedFor) router.setParams({ showSpinWheel: undefined });
      if (isDue) {
        setSpinPopupShownDate(getEtDateString());
        setBypassDailyLimit(isSpinPopupAdminResetActive());
        setIsDue(false);
      }
      setVisible(true);
    });
  }, [hasGiveaways, isFocused, visible, isDue, isAskedFor, router]);

  const onForYouBoundaryReached = useStableHandler(async () => {
    const today = getEtDateString();
    if (!hasGiveaways || wasSpinBoundaryHandled(today)) return;
    markSpinBoundaryHandled(today);
    const status =
      user && !isSpinPopupAdminResetActive() ? await checkDailySpinClaimed().catch(() => null) : null;
    setIsDue(
      shouldShowSpinPopup({ claimedToday: !!status?.claimed, shownDate: getSpinPopupShownDate(), today }),
    );
  });

  async function saveWin(entries: number): Promise<SpinAwardResult> {
    if (!user) return { ok: false, message: 'User not authenticated' };
    if (isSpinPopupAdminResetActive()) return { ok: true };
    const result = await awardDailySpinEntries(entries);
    if (result.ok) await refetch(true);
    return result;
  }

  function close() {
    setVisible(false);
    // An offer that fell due under the open sheet has been made.
    if (isDue) setSpinPopupShownDate(getEtDateString());
    setIsDue(false);
  }

  function consumeBonus() {
    setBonusSpinAvailable(false);
    hasJustUsedBonus.current = true;
    void refetch(true);
  }

  function continueAfterSpin(entries: number) {
    scrollToBoundary();
    if (hasJustUsedBonus.current) hasJustUsedBonus.current = false;
    else setTimeout(() => followUp.maybeShowReviewPrompt({ won: entries > 0 }), PROMPT_DELAY_MS);
  }

  const spinWheel = hasGiveaways && (
    <>
      <SpinWheelModal
        visible={visible}
        onClose={close}
        onWin={saveWin}
        bypassDailyLimit={bypassDailyLimit}
        bonusSpinAvailable={bonusSpinAvailable}
        onBonusSpinConsumed={consumeBonus}
        onCelebrationContinue={continueAfterSpin}
      />
      {followUp.prompts}
    </>
  );
  return { onForYouBoundaryReached, spinWheel };
}
