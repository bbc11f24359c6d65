import { useEffect, useReducer, useRef } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { trackBadgeMetric } from '@/lib/badges/badgeMetrics';
import { getNextEtMidnightUtc } from '@/lib/etTime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { triggerWinCelebration } from '@/lib/platform/haptics';
import { incrementPowerUserSurveySpinCount } from '@/lib/reviews/powerUserSurvey';
import { checkSurveyBonusSpinAvailable, claimSurveyBonusSpin } from '@/lib/reviews/surveyBonusSpin';
import type { SpinWheelSegment } from '@/stores/app-config-store/settings';
import { extractErrorMessage } from '@korvanta/utils/logger/extract';

import { checkDailySpinClaimed, isDailySpinAlreadyClaimed, type SpinAwardResult } from '../spinAwards';
import { pickSpinWheelSegmentIndex } from '../spinSegments';
import { landingRotation } from './geometry';
import { reportFailedSpin } from './reportFailedSpin';
import { useWheelTurn } from './useWheelTurn';

export interface SpinOptions {
  /** Saves a daily spin, also one that has won nothing. */
  onWin: (entries: number) => Promise<SpinAwardResult>;
  /** Lands on this slice instead of drawing one. */
  forcedSegmentIndex?: number | null;
  /** Turns whether or not today's spin is taken; there are no bonus spins then. */
  bypassDailyLimit?: boolean;
  bonusSpinAvailable?: boolean;
  onBonusSpinConsumed?: () => void;
}

interface SpinState {
  /** From the press until the save has answered. */
  isBusy: boolean;
  /** The backend has yet to say whether today's spin is taken; until then it counts as taken. */
  isChecking: boolean;
  hasSpunToday: boolean;
  hasOwnBonus: boolean;
  /** What today's spin has brought, where that is known. */
  wonEntries: number | null;
  hasSaveFailed: boolean;
  nextAvailableAt: Date | null;
  msUntilNext: number | null;
  celebration: { entries: number } | null;
}

const OPEN = {
  isChecking: false,
  hasSpunToday: false,
  wonEntries: null,
  nextAvailableAt: null,
  msUntilNext: null,
};
const CHECKING: SpinState = {
  ...OPEN,
  isChecking: true,
  hasSpunToday: true,
  isBusy: false,
  hasOwnBonus: false,
  hasSaveFailed: false,
  celebration: null,
};
const COUNTDOWN_STEP_MS = 60_000;

const patched = (state: SpinState, patch: Partial<SpinState>) => ({ ...state, ...patch });

const takenUntil = (next: Date | null) => ({
  isChecking: false,
  hasSpunToday: true,
  nextAvailableAt: next,
  msUntilNext: next && next.getTime() - Date.now(),
});

/** A failed check leaves the wheel open: the answer to the save then decides. */
async function readStatus(): Promise<Partial<SpinState>> {
  try {
    const { claimed, entries, next_available_at: next } = await checkDailySpinClaimed();
    if (!claimed) return OPEN;
    return {
      ...takenUntil(next && Date.parse(next) ? new Date(next) : null),
      wonEntries: entries ?? 0,
    };
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error checking spin status', error);
    return OPEN;
  }
}

/** One shopper's wheel: whether it may turn, where it lands, and what came of saving that. */
export function useSpin(segments: readonly SpinWheelSegment[], options: SpinOptions) {
  const {
    onWin,
    onBonusSpinConsumed,
    forcedSegmentIndex,
    bypassDailyLimit = false,
    bonusSpinAvailable,
  } = options;
  const { track } = useAnalytics();
  const userId = useAuth().user?.id;
  const { rotation, turnTo } = useWheelTurn();
  const [state, update] = useReducer(patched, CHECKING);
  const { hasSpunToday, nextAvailableAt } = state;
  const isUnderWay = useRef(false);
  /** The slice of a win that has not reached the backend, as far as is known. */
  const unsavedIndex = useRef<number>(undefined);

  const hasBonusSpin = (bonusSpinAvailable || state.hasOwnBonus) && !bypassDailyLimit;
  const maySpin = bypassDailyLimit || hasBonusSpin || !hasSpunToday;
  const isBonus = hasBonusSpin && hasSpunToday;

  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    void readStatus().then(async (status) => {
      if (!isCurrent) return;
      update(status);
      const hasOwnBonus = status.hasSpunToday && !bypassDailyLimit && (await checkSurveyBonusSpinAvailable());
      if (hasOwnBonus && isCurrent) update({ hasOwnBonus });
    });
    return () => {
      isCurrent = false;
    };
  }, [userId, bypassDailyLimit]);

  useEffect(() => {
    if (!nextAvailableAt) return;
    const tick = () => update(Date.now() >= nextAvailableAt.getTime() ? OPEN : takenUntil(nextAvailableAt));
    const timer = setInterval(tick, COUNTDOWN_STEP_MS);
    return () => clearInterval(timer);
  }, [nextAvailableAt]);

  function celebrate(entries: number) {
    trackBadgeMetric('wheel_spin');
    if (isBonus) onBonusSpinConsumed?.();
    else incrementPowerUserSurveySpinCount().catch(() => {});
    if (entries > 0) triggerWinCelebration();
    update({
      ...takenUntil(getNextEtMidnightUtc()),
      ...(isBonus && { hasOwnBonus: false }),
      wonEntries: entries,
      celebration: { entries },
    });
    void track(isBonus ? 'survey_bonus_spin_completed' : 'daily_spin_completed', { won_amount: entries });
  }

  async function save(index: number, entries: number) {
    const spinAt = new Date().toISOString();
    const claim = isBonus ? claimSurveyBonusSpin : onWin;
    const result = await claim(entries).catch((error): SpinAwardResult => ({
      ok: false,
      message: extractErrorMessage(error),
    }));
    unsavedIndex.current = undefined;
    if (result.ok) {
      celebrate(entries);
    } else if (!isBonus && isDailySpinAlreadyClaimed(result)) {
      update({ ...takenUntil(getNextEtMidnightUtc()), wonEntries: null });
      void track('daily_spin_already_claimed', { won_amount: entries });
    } else {
      if (!result.isRefusal) unsavedIndex.current = index;
      reportFailedSpin(result, { wonAmount: entries, isBonus, userId, spinAt });
      update({ wonEntries: null, hasSaveFailed: true });
      void track('daily_spin_failed', {
        code: result.code ?? 'unknown',
        status: result.status ?? null,
        bonus_spin: isBonus,
      });
    }
    isUnderWay.current = false;
    update({ isBusy: false });
  }

  function spin() {
    if (!userId || !maySpin || isUnderWay.current) return;
    isUnderWay.current = true;
    update({ isBusy: true, hasSaveFailed: false });
    void track('spin_wheel_spun');
    const settled = [forcedSegmentIndex, unsavedIndex.current].find((index) => segments[index ?? -1]);
    const index = settled ?? pickSpinWheelSegmentIndex(segments);
    turnTo(landingRotation(index, segments.length), () => void save(index, segments[index]?.value ?? 0));
  }

  return { ...state, rotation, maySpin, isBonus, spin, endCelebration: () => update({ celebration: null }) };
}
