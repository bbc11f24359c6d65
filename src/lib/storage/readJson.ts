import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';

/** What lies under a key as JSON, in whatever form; undefined where there is nothing or it is damaged. */
export function readJson(store: Pick<KeyValueStore, 'getString'>, key: string): unknown {
  try {
    const text = store.getString(key);
    return text === undefined ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
}
