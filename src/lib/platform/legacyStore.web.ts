import { createKeyValueStore } from './createKeyValueStore';
import type { LegacyStore } from './legacyStore';

const store = createKeyValueStore('legacy');

export const legacyStore: LegacyStore = {
  getItem: async (key) => store.getString(key) ?? null,
  setItem: async (key, value) => store.set(key, value),
  multiGet: async (keys) => keys.map((key) => [key, store.getString(key) ?? null] as const),
  getAllKeys: async () => store.getAllKeys(),
  removeItem: async (key) => void store.remove(key),
  multiRemove: async (keys) => keys.forEach((key) => store.remove(key)),
  clear: async () => store.clearAll(),
};
