import { waitForPromptTurn } from '@/lib/prompts/promptTurn';
import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';
import { forgetWithShopper } from '@korvanta/utils/forgetting';

import {
  clearPendingSurveyIfUnchanged,
  isArmedFor,
  readPendingSurvey,
  type SurveyDealData,
} from './pendingSurvey';

/** With the survey comes its turn among the prompts, which whoever shows it gives back. */
export type PresentSurvey = (data: SurveyDealData, giveBackTurn: () => void) => void;

/**
 * The deals whose survey has been shown, and neither answered nor closed. If it was taken away with its slide, the next
 * slide of the deal shows it again.
 */
export const openSurveys = new Set<string>();
forgetWithShopper(() => openSurveys.clear());

export const getSurveyKey = ({ asin, deal_hash }: SurveyDealData): string => deal_hash || asin;

/**
 * Presents the armed survey if it is this deal's, as soon as it has the turn; until then it stays armed. Only one
 * holds the turn and disarms within it, so one arming is presented once, however many slides show the deal.
 */
export async function tryPresentPendingSurvey(
  deal: SurveyDealData,
  present: PresentSurvey,
  signal: AbortSignal,
): Promise<boolean> {
  const pending = await readPendingSurvey();
  const isArmed = isArmedFor(pending, deal);
  const isDue = () => openSurveys.has(getSurveyKey(deal)) || (isArmed && storage.multiValuesMatch(pending));
  if (!isDue()) return false;
  const isFirstFeedback =
    (await storage.getItem(STORAGE_KEYS_NOTIFICATIONS.HAS_SUBMITTED_FIRST_FEEDBACK)) !== 'true';
  if (signal.aborted) return false;

  let giveBackTurn = () => {};
  await new Promise<void>((resolve) => {
    signal.addEventListener('abort', () => resolve());
    giveBackTurn = waitForPromptTurn(resolve);
  });
  if (signal.aborted || !isDue()) {
    giveBackTurn();
    return false;
  }
  present({ ...deal, isFirstFeedback }, giveBackTurn);
  if (isArmed) await clearPendingSurveyIfUnchanged(pending);
  return true;
}

const browserListeners = new Set<() => void>();

/** The in-app browser may never send the app to the background, so the slides are told of it. */
export const announceBrowserHandOff = (): void => browserListeners.forEach((listener) => listener());

export function onBrowserHandOff(listener: () => void): () => void {
  browserListeners.add(listener);
  return () => void browserListeners.delete(listener);
}
