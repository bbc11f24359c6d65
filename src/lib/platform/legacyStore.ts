import AsyncStorage from '@react-native-async-storage/async-storage';

/** The asynchronous store of earlier versions: read until its contents have moved. The search history stays. */
export interface LegacyStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  multiGet(keys: readonly string[]): Promise<readonly (readonly [key: string, value: string | null])[]>;
  getAllKeys(): Promise<readonly string[]>;
  removeItem(key: string): Promise<void>;
  multiRemove(keys: readonly string[]): Promise<void>;
  clear(): Promise<void>;
}

export const legacyStore: LegacyStore = AsyncStorage;
