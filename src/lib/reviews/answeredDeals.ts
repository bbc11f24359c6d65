import { logger } from '@/lib/logger';
import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

const { DEALS_SURVEY_SHOWN } = STORAGE_KEYS_NOTIFICATIONS;
const WINDOW_MS = 30 * 24 * 60 * 60 * 1000;

/** When each ASIN was answered, within the window. A time that is none counts as now. */
async function getSurveyShownMap(): Promise<Map<string, number>> {
  try {
    const stored: unknown = JSON.parse((await storage.getItem(DEALS_SURVEY_SHOWN)) ?? '{}');
    const now = Date.now();
    const answers = Object.entries(isRecord(stored) ? stored : {}).map(
      ([asin, time]) => [asin, typeof time === 'number' ? time : now] as const,
    );
    return new Map(answers.filter(([, time]) => now - time < WINDOW_MS));
  } catch {
    return new Map();
  }
}

export const hasSurveyBeenShownForDeal = async (asin: string): Promise<boolean> =>
  (await getSurveyShownMap()).has(asin);

/** Never fails. */
export async function markSurveyAsShownForDeal(asin: string): Promise<void> {
  const answers = (await getSurveyShownMap()).set(asin, Date.now());
  await storage
    .setItem(DEALS_SURVEY_SHOWN, JSON.stringify(Object.fromEntries(answers)))
    .catch((error) => logger.warn('Failed to mark survey as shown for deal:', error));
}
