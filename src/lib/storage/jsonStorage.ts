import type { PersistStorage } from 'zustand/middleware';

import { logger } from '@/lib/logger';

import { storage } from './storage';

/** Keeps a persisted store as JSON in the main store. Damaged text counts as nothing stored. */
export const createJsonStorage = <State>(): PersistStorage<State> => ({
  async getItem(name) {
    const text = await storage.getItem(name);
    try {
      return text === null ? null : JSON.parse(text);
    } catch (error) {
      logger.error(`[Storage] Unreadable state under '${name}':`, error);
      return null;
    }
  },
  // The facade has logged and reported a failure; the state lives on in memory.
  setItem: (name, value) => storage.setItem(name, JSON.stringify(value)).catch(() => undefined),
  removeItem: (name) => storage.removeItem(name),
});
