import { createKeyValueStore } from './key-value-store';
import type { SecretStore } from './secure-store';

/** A browser has no safer place than its own storage. */
const store = createKeyValueStore('secure');

export const secureStore: SecretStore = {
  getItem: async (key) => store.getString(key) ?? null,
  setItem: async (key, value) => store.set(key, value),
  removeItem: async (key) => void store.remove(key),
};
