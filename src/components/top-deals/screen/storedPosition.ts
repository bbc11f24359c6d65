import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_UI } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

export interface TopTabScrollPosition {
  categorySlug: string;
  /** A row of the list; cards count. */
  verticalIndex: number;
  dealAsin: string;
  dealHash: string;
}

const KEY = STORAGE_KEYS_UI.SCROLL_POSITION;
const SAVE_DELAY_MS = 500;
const LIFE_MS = 24 * 60 * 60_000;

const isPosition = (stored: unknown): stored is TopTabScrollPosition & { timestamp: number } =>
  isRecord(stored) &&
  [stored.categorySlug, stored.dealAsin, stored.dealHash].every((text) => typeof text === 'string') &&
  [stored.verticalIndex, stored.timestamp].every(Number.isInteger);

function attempt(what: string, write: () => void) {
  try {
    write();
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.CACHE }, `[ScrollPosition] Failed to ${what}:`, error);
  }
}

/** The shopper's last place, kept on the device for a day. A burst of swipes writes once. */
export function createScrollPositionStorage() {
  let unsaved: TopTabScrollPosition | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function cancelSave() {
    clearTimeout(timer);
    unsaved = undefined;
  }

  function clearScrollPosition() {
    cancelSave();
    attempt('clear', () => mmkv.remove(KEY));
  }

  return {
    cancelSave,
    clearScrollPosition,
    saveScrollPosition(position: TopTabScrollPosition) {
      cancelSave();
      unsaved = position;
      timer = setTimeout(() => {
        unsaved = undefined;
        attempt('save', () => mmkv.set(KEY, JSON.stringify({ ...position, timestamp: Date.now() })));
      }, SAVE_DELAY_MS);
    },
    getScrollPosition(): TopTabScrollPosition | null {
      if (unsaved) return unsaved;
      const stored = readJson(mmkv, KEY);
      if (!isPosition(stored)) return null;
      if (Date.now() - stored.timestamp <= LIFE_MS) return stored;
      clearScrollPosition();
      return null;
    },
  };
}
