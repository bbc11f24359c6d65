import { create } from 'zustand';

import { createLoadGuard } from '@/lib/createLoadGuard';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { atNewStart } from '@/lib/newStart';
import { platformName } from '@/lib/platform/device';
import { installedVersion } from '@/lib/platform/installedVersion';
import { storage } from '@/lib/storage/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_POPUPS } from '@korvanta/constants';
import { type FlagChecker, parsePopups, type PromotionalPopup, selectPopup } from '@korvanta/popup-logic';
import { errorText } from '@korvanta/utils/errorText';

const LOG = { context: LOG_CONTEXTS.POPUPS };

interface PromotionalPopupState {
  popups: PromotionalPopup[];
  activePopup: PromotionalPopup | null;
  isMandatoryUpdate: boolean;
  /** A developer has asked for the popup, so it waits for no other prompt. */
  skipsTurn: boolean;
  /** Dismissed for good; kept on the device. */
  dismissedPopupIds: ReadonlySet<string>;
  sessionShownPopupIds: ReadonlySet<string>;
  isLoading: boolean;
  /** The first load has ended, well or not. */
  isInitialized: boolean;
  error: string | null;
  setActivePopup(
    popup: PromotionalPopup | null,
    isMandatory?: boolean,
    options?: { skipsTurn?: boolean },
  ): void;
  clearActivePopup(): void;
  resetSessionShown(): void;
}

export const usePromotionalPopupStore = create<PromotionalPopupState>((set) => ({
  popups: [],
  activePopup: null,
  isMandatoryUpdate: false,
  skipsTurn: false,
  dismissedPopupIds: new Set(),
  sessionShownPopupIds: new Set(),
  isLoading: false,
  isInitialized: false,
  error: null,
  setActivePopup: (activePopup, isMandatoryUpdate = false, { skipsTurn = false } = {}) =>
    set({ activePopup, isMandatoryUpdate, skipsTurn }),
  clearActivePopup: () => set({ activePopup: null, isMandatoryUpdate: false }),
  resetSessionShown: () => set({ sessionShownPopupIds: new Set() }),
}));

const { getState, setState } = usePromotionalPopupStore;

// Each start chooses anew, from a list of its own.
atNewStart(() => setState({ activePopup: null, isMandatoryUpdate: false, isInitialized: false }));

export const useActivePopup = () => usePromotionalPopupStore((state) => state.activePopup);
export const useIsMandatoryUpdate = () => usePromotionalPopupStore((state) => state.isMandatoryUpdate);
export const usePopupsInitialized = () => usePromotionalPopupStore((state) => state.isInitialized);

async function loadDismissedPopupIds(): Promise<Set<string>> {
  try {
    return new Set(JSON.parse((await storage.getItem(STORAGE_KEYS_POPUPS.DISMISSED_POPUPS)) ?? '[]'));
  } catch (error) {
    logger.error(LOG, '[PromotionalPopup] Error loading dismissed IDs:', error);
    return new Set();
  }
}

const loads = createLoadGuard();

/** Never fails. */
export const loadPromotionalPopups = (initial = false): Promise<void> =>
  loads.run(() => load(initial), initial);

async function load(initial: boolean): Promise<void> {
  setState({ isLoading: true, error: null });
  setState({ dismissedPopupIds: await loadDismissedPopupIds() });
  try {
    const now = new Date().toISOString();
    const { data, error } = await supabase
      .from('promotional_popups')
      .select('*')
      .eq('is_active', true)
      .or(`start_date.is.null,start_date.lte.${now}`)
      .or(`end_date.is.null,end_date.gte.${now}`)
      .contains('platforms', ['native'])
      .order('priority', { ascending: false });
    setState(error ? { error: error.message } : { popups: parsePopups(data) });
  } catch (error) {
    logger.error(LOG, '[PromotionalPopup] Unexpected error:', error);
    setState({ error: errorText(error, 'Unknown error') });
  }
  setState({ isLoading: false, ...(initial && { isInitialized: true }) });
}

let newestSelection = 0;

/** If two calls overlap, only the newer one counts. With `onlyMandatory`, no other popup uses up its allowance. */
export async function selectActivePopup(
  userCreatedAt: string | null,
  checkFeatureFlag?: FlagChecker,
  userId: string | null = null,
  onlyMandatory = false,
): Promise<void> {
  const number = ++newestSelection;
  const { popups, dismissedPopupIds, sessionShownPopupIds, setActivePopup } = getState();
  const selection = await selectPopup(
    popups,
    {
      userCreatedAt,
      userId,
      dismissedPopupIds,
      sessionShownPopupIds,
      appVersion: installedVersion,
      platform: platformName,
    },
    checkFeatureFlag,
  );
  if (number !== newestSelection || (onlyMandatory && !selection?.isMandatory)) return;
  setActivePopup(selection?.popup ?? null, selection?.isMandatory);
  if (selection) {
    setState({ sessionShownPopupIds: new Set(getState().sessionShownPopupIds).add(selection.popup.id) });
  }
}

/** A popup that shows once is remembered on the device. Never fails. */
export async function dismissPopup(id: string): Promise<void> {
  const { popups, dismissedPopupIds, clearActivePopup } = getState();
  clearActivePopup();
  if (popups.find((popup) => popup.id === id)?.display_frequency !== 'once') return;
  const dismissed = new Set(dismissedPopupIds).add(id);
  setState({ dismissedPopupIds: dismissed });
  await storage
    .setItem(STORAGE_KEYS_POPUPS.DISMISSED_POPUPS, JSON.stringify([...dismissed]))
    .catch((error) => logger.error(LOG, '[PromotionalPopup] Error saving dismissed IDs:', error));
}
