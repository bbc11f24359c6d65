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
import { WHEEL_PATH } from '@/components/spin-wheel/wheelPath';
import { useAuth } from '@/hooks/useAuth';
import { useGivenUpSignIn } from '@/hooks/useGivenUpSignIn';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { useReducedMotion } from '@/hooks/useReducedMotion';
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

interface Options {
  /** The first page of deals is still on its way. */
  initialLoading: boolean;
  /**
   * Scrolls to the last row of the top picks, unless the shopper is past it. Call the returned function to go on to the
   * next deal.
   */
  approachBoundary: () => ((animated: boolean) => void) | undefined;
}

/** Offers the wheel once a day, where the top picks end, and whenever the address asks for it. */
export function useDailySpin({ initialLoading, approachBoundary }: Options) {
  const router = useRouter();
  const { showSpinWheel } = useLocalSearchParams<{ showSpinWheel?: string }>();
  const isFocused = useIsFocused();
  const hasGiveaways = useMarketplaceCapabilities().features.giveaways;
  const { user } = useAuth();
  const { showSaved } = useUserProfile();
  const [isDue, setIsDue] = useState(false);
  const [visible, setVisible] = useState(false);
  const [bypassDailyLimit, setBypassDailyLimit] = useState(false);
  const [bonus, setBonus] = useState<{ ownerId?: string; isDue: boolean }>();
  if (bonus && bonus.ownerId !== user?.id) setBonus(undefined);
  const isBonusDue = bonus?.isDue ?? false;
  const hasJustUsedBonus = useRef(false);
  /** What follows a spin begins only when the sheet has gone, however long a phone takes for that. */
  const finishedSpin = useRef<{ won: boolean }>(undefined);
  const goOnToBoundary = useRef<(animated: boolean) => void>(undefined);
  const reducedMotion = useReducedMotion();

  const followUp = useSpinReviewPrompt({
    onBonusSpinGranted: () => setBonus({ ownerId: user?.id, isDue: true }),
  });

  useGivenUpSignIn((target) => target === WHEEL_PATH);

  usePromptHold('sheet', visible);
  const isAskedFor = showSpinWheel === 'true' && user !== null && !initialLoading;
  useEffect(() => {
    if (!hasGiveaways || !isFocused || visible || !(isDue || isAskedFor || isBonusDue)) return;
    return waitForPromptTurn(() => {
      if (isAskedFor) router.setParams({ showSpinWheel: undefined });
      if (isDue) {
        setSpinPopupShownDate(getEtDateString());
        setBypassDailyLimit(isSpinPopupAdminResetActive());
        setIsDue(false);
      }
      setBonus((held) => held && { ...held, isDue: false });
      setVisible(true);
    });
  }, [hasGiveaways, isFocused, visible, isDue, isAskedFor, isBonusDue, router]);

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
    if (result.ok) showSaved();
    return result;
  }

  function close() {
    setVisible(false);
    // If the daily offer fell due while the sheet was open, it counts as made.
    if (isDue) setSpinPopupShownDate(getEtDateString());
    setIsDue(false);
  }

  function consumeBonus() {
    setBonus(undefined);
    hasJustUsedBonus.current = true;
    showSaved();
  }

  function continueAfterSpin(entries: number) {
    goOnToBoundary.current = approachBoundary();
    if (hasJustUsedBonus.current) hasJustUsedBonus.current = false;
    else finishedSpin.current = { won: entries > 0 };
  }

  function followSpin() {
    goOnToBoundary.current?.(!reducedMotion);
    goOnToBoundary.current = undefined;
    if (finishedSpin.current) followUp.maybeShowReviewPrompt(finishedSpin.current);
    finishedSpin.current = undefined;
  }

  const spinWheel = hasGiveaways && (
    <>
      <SpinWheelModal
        visible={visible}
        onClose={close}
        onClosed={followSpin}
        onWin={saveWin}
        bypassDailyLimit={bypassDailyLimit}
        bonusSpinAvailable={bonus !== undefined}
        onBonusSpinConsumed={consumeBonus}
        onCelebrationContinue={continueAfterSpin}
      />
      {followUp.prompts}
    </>
  );
  return { onForYouBoundaryReached, spinWheel };
}
