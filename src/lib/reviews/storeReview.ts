import { AppState } from 'react-native';

import { logger } from '@/lib/logger';
import { afterInteractions } from '@/lib/platform/afterInteractions';
import { platformName } from '@/lib/platform/device';
import { openUrl } from '@/lib/platform/openUrl';
import { isStoreReviewAvailable, requestStoreReview } from '@/lib/platform/storeReview';
import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_NOTIFICATIONS as KEYS } from '@korvanta/constants';
import { APP_STORE_REVIEW_URL } from '@korvanta/constants/reviewPrompts';
import { APP_STORE_URL } from '@korvanta/constants/serviceAddresses';

import { disarmSurvey } from './pendingSurvey';

const PAUSE_MS = 1000;
const SNOOZE_MS = 7 * 24 * 60 * 60 * 1000;

type ReviewMethod = 'native' | 'unsupported';

function isAppActive(): boolean {
  const state = AppState.currentState;
  if (state !== 'active') logger.warn(`Skipping review request: app state is ${state}, not active`);
  return state === 'active';
}

/** What the shopper has just done is over, and has had a moment to be seen. */
const calm = () => new Promise<void>((resolve) => afterInteractions(() => setTimeout(resolve, PAUSE_MS)));

/** Has the store ask for a review now, where it can. Fails when the store does. */
async function askStoreForReview(): Promise<ReviewMethod> {
  if (!(await isStoreReviewAvailable())) return 'unsupported';
  await requestStoreReview();
  await storage.setItem(KEYS.HAS_REQUESTED_REVIEW, 'true');
  return 'native';
}

/** Asks after a deal has pleased, and counts the attempt. Never fails. */
export async function handlePositiveFeedbackReview(
  onResult: (promptCount: number, method: ReviewMethod) => void,
): Promise<void> {
  if (!isAppActive()) return;
  try {
    await storage.setItem(KEYS.AMAZON_RETURN_COUNT_SINCE_REVIEW, '0');
  } catch (error) {
    return logger.warn('Failed to handle positive feedback review:', error);
  }
  await calm();
  try {
    const count = (parseInt((await storage.getItem(KEYS.STORE_REVIEW_PROMPT_COUNT)) ?? '', 10) || 0) + 1;
    await storage.setItem(KEYS.STORE_REVIEW_PROMPT_COUNT, String(count));
    const method = await askStoreForReview();
    if (method === 'native') await storage.setItem(KEYS.HAS_SHOWN_REVIEW_AFTER_POSITIVE_FEEDBACK, 'true');
    onResult(count, method);
  } catch (error) {
    logger.warn('Failed to request store review:', error);
  }
}

/** Asks in a moment, in place of a survey that may be armed. Never fails. */
export async function requestReview(): Promise<void> {
  if (isAppActive()) {
    calm()
      .then(askStoreForReview)
      .then(
        (method) => method === 'unsupported' && logger.warn('Store review not supported on this device'),
        (error) =>
          logger.warn('Failed to request store review (may be emulator without Play Services):', error),
      );
  }
  await disarmSurvey().catch((error) =>
    logger.warn('Failed to request in-app review (browser path):', error),
  );
}

export async function isAppStoreReviewEligible(): Promise<boolean> {
  if ((await storage.getItem(KEYS.HAS_REVIEWED_ON_STORE)) === 'true') return false;
  const snoozedUntil = Date.parse((await storage.getItem(KEYS.APP_STORE_REVIEW_SNOOZED_UNTIL)) ?? '');
  return !(snoozedUntil > Date.now());
}

export const markReviewedOnStore = (): Promise<void> => storage.setItem(KEYS.HAS_REVIEWED_ON_STORE, 'true');

export const snoozeAppStoreReview = (): Promise<void> =>
  storage.setItem(KEYS.APP_STORE_REVIEW_SNOOZED_UNTIL, new Date(Date.now() + SNOOZE_MS).toISOString());

/** Opens the app's listing in the store; tells whether it did. */
export async function openAppStoreReview(): Promise<boolean> {
  try {
    await openUrl(platformName === 'ios' ? APP_STORE_URL : APP_STORE_REVIEW_URL);
    return true;
  } catch (error) {
    logger.error('Failed to open App Store review URL', error);
    return false;
  }
}
