import { logger } from '@/lib/logger';
import { legacyStore } from '@/lib/platform/legacyStore';
import { secureStore } from '@/lib/platform/secureStore';
import { storage } from '@/lib/storage';

import { createSealKey, isSealed, seal, unseal } from './sealedText';

const KEY_NAME = 'session-key';

async function createKey(): Promise<string> {
  const key = createSealKey();
  // Without a place for the key the session lasts until the app ends; that is no reason to refuse a sign-in.
  await secureStore
    .setItem(KEY_NAME, key)
    .catch((error) => logger.error('[supabase] The session key could not be kept:', error));
  return key;
}

let pendingKey: Promise<string> | null = null;

/** This device's own key. There is one, however many ask for it at once. */
function readOrCreateKey(): Promise<string> {
  pendingKey ??= secureStore
    .getItem(KEY_NAME)
    .catch(() => null)
    .then((key) => key ?? createKey());
  return pendingKey;
}

/** The client asks for its session at every request, so the last one is remembered in the clear. */
let latest = { sealed: '', text: '' };

async function sealText(text: string): Promise<string> {
  const sealed = seal(text, await readOrCreateKey());
  latest = { sealed, text };
  return sealed;
}

async function unsealText(sealed: string): Promise<string | null> {
  if (sealed !== latest.sealed) {
    const key = await secureStore.getItem(KEY_NAME);
    if (!key) return null;
    latest = { sealed, text: unseal(sealed, key) };
  }
  return latest.text;
}

/** Seals a session that an earlier version kept in the clear, unless a newer one has been written since. */
async function replaceClearText(name: string, text: string): Promise<void> {
  const sealed = await sealText(text);
  if (storage.multiValuesMatch([[name, text]])) await storage.setItem(name, sealed);
  await legacyStore.removeItem(name);
}

/**
 * Where the backend client keeps its session: the main store, encrypted with a random key that lies in the
 * secure store. A session that cannot be decrypted counts as none.
 */
export const sessionStorage = {
  async getItem(name: string): Promise<string | null> {
    const stored = await storage.getItem(name);
    if (stored === null) return null;
    const isClear = !isSealed(stored);
    try {
      if (!isClear) return await unsealText(stored);
      await replaceClearText(name, stored);
    } catch (error) {
      logger.error('[supabase] The stored session could not be read or sealed:', error);
    }
    return isClear ? stored : null;
  },

  async setItem(name: string, text: string): Promise<void> {
    await storage.setItem(name, await sealText(text));
  },

  removeItem: (name: string): Promise<void> => storage.removeItem(name),
};
