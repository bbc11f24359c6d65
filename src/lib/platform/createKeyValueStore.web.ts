import { logger } from '@/lib/logger';

import type { KeyValueStore } from './createKeyValueStore';
import { MemoryKeyValueStore, type StoredValue } from './MemoryKeyValueStore';

/** Values lie in localStorage under "korvanta/ID/KEY" as JSON, which keeps their type. */
const prefixOf = (id: string) => `korvanta/${encodeURIComponent(id)}/`;

function decode(text: string | null): StoredValue | undefined {
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') return value;
  } catch {
    logger.error('[Storage] An unreadable value counts as absent');
  }
  return undefined;
}

/**
 * Everything is read once and then answered from memory. Where the browser forbids its storage or has no
 * room left, the values live as long as the page.
 */
class LocalStorageKeyValueStore extends MemoryKeyValueStore {
  constructor(private readonly prefix: string) {
    super();
    this.persist((storage) => {
      for (const name of Object.keys(storage)) {
        if (name.startsWith(prefix)) this.change(name.slice(prefix.length), decode(storage.getItem(name)));
      }
    });
    window.addEventListener('storage', ({ key: name }) => {
      if (name === null) this.getAllKeys().forEach((key) => this.change(key, undefined));
      // Reads the present value: the event may be about a write from before a reload, and come after this page's own
      // change.
      else if (name.startsWith(prefix))
        this.persist((storage) => this.change(name.slice(prefix.length), decode(storage.getItem(name))));
    });
  }

  override set(key: string, value: StoredValue): void {
    this.persist((storage) => storage.setItem(this.prefix + key, JSON.stringify(value)));
    super.set(key, value);
  }

  override remove(key: string): boolean {
    this.persist((storage) => storage.removeItem(this.prefix + key));
    return super.remove(key);
  }

  private persist(action: (storage: Storage) => void): void {
    try {
      action(window.localStorage);
    } catch (error) {
      logger.error('[Storage] The browser keeps nothing beyond this page:', error);
    }
  }
}

export const createKeyValueStore = (id = 'default'): KeyValueStore =>
  new LocalStorageKeyValueStore(prefixOf(id));
