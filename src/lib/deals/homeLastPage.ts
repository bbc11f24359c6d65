import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { storage } from '@/lib/storage';
import { STORAGE_KEYS_DEALS } from '@korvanta/constants';
import { getSelectedMarket } from '@korvanta/marketplace';

/* The page that the home feed has reached, so that a pull goes on from there. No other list touches it. */

const LIFE_MS = 15 * 60_000;
const LOG = { context: LOG_CONTEXTS.DEALS };

const key = () => `${STORAGE_KEYS_DEALS.HOME_LAST_PAGE}:${getSelectedMarket()}`;

export const saveLastPageToCache = (lastPage: number): Promise<void> =>
  storage
    .setItem(key(), JSON.stringify({ timestamp: Date.now(), lastPage }))
    .catch((error) => logger.warn(LOG, '[Cache] Failed to save last page', error));

export async function loadLastPageFromCache(): Promise<number | null> {
  try {
    const text = await storage.getItem(key());
    if (!text) return null;
    const { timestamp, lastPage } = JSON.parse(text);
    return Date.now() - timestamp <= LIFE_MS && Number.isInteger(lastPage) ? lastPage : null;
  } catch (error) {
    logger.warn(LOG, '[Cache] Failed to load last page', error);
    return null;
  }
}

export const clearLastPageCache = (): Promise<void> => storage.removeItem(key()).catch(() => {});
