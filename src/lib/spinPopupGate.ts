import { STORAGE_KEYS_REWARDS } from '@korvanta/constants';

import { getEtDateString } from './etTime';
import { mmkv } from './storage/stores';

/* Whether the wheel comes by itself today. Every date here is New York's. */

const { SPIN_POPUP_SHOWN_DATE, SPIN_POPUP_ADMIN_RESET_DATE } = STORAGE_KEYS_REWARDS;

/** The day for which this run of the app has already asked. */
let handledDate: string | null = null;

export const shouldShowSpinPopup = (day: {
  claimedToday: boolean;
  shownDate: string | null;
  today: string;
}): boolean => !day.claimedToday && day.shownDate !== day.today;

export const getSpinPopupShownDate = (): string | null => mmkv.getString(SPIN_POPUP_SHOWN_DATE) ?? null;

export const setSpinPopupShownDate = (date: string): void => mmkv.set(SPIN_POPUP_SHOWN_DATE, date);

export const wasSpinBoundaryHandled = (date: string): boolean => handledDate === date;

export function markSpinBoundaryHandled(date: string): void {
  handledDate = date;
}

/** For admins: the wheel comes once more today, turns without a limit and saves nothing. */
export function resetSpinPopupForToday(): void {
  handledDate = null;
  mmkv.set(SPIN_POPUP_ADMIN_RESET_DATE, getEtDateString());
  mmkv.remove(SPIN_POPUP_SHOWN_DATE);
}

export const isSpinPopupAdminResetActive = (): boolean =>
  mmkv.getString(SPIN_POPUP_ADMIN_RESET_DATE) === getEtDateString();
