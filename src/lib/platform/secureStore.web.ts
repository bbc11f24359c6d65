import { createKeyValueStore } from './createKeyValueStore';
import type { SecretStore } from './secureStore';

/** A browser has no safer place than its own storage. */
const store = createKeyValueStore('secure');

export const secureStore: SecretStore = {
  getItem: async (key) => store.getString(key) ?? null,
  setItem: async (key, value) => store.set(key, value),
  removeItem: async (key) => void store.remove(key),
};
