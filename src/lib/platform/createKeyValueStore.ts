import { createMMKV } from 'react-native-mmkv';

export interface Subscription {
  remove(): void;
}

/**
 * A synchronous store on the device. A value keeps its type: asking for a text where a boolean is stored
 * gives undefined, and so does anything unreadable.
 */
export interface KeyValueStore {
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  getNumber(key: string): number | undefined;
  set(key: string, value: string | number | boolean): void;
  /** Whether there was something to remove. */
  remove(key: string): boolean;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
  /** Tells the key of every value that is written or removed. */
  addOnValueChangedListener(listener: (key: string) => void): Subscription;
}

/** Stores with different ids never see each other's keys; without an id it is the default one. */
export const createKeyValueStore = (id?: string): KeyValueStore => createMMKV(id ? { id } : undefined);
