import { create } from 'zustand';

import { mmkv } from '@/lib/storage';

interface PersistedFlagState {
  value: boolean;
  set(value: boolean): void;
  toggle(): void;
}

/** A switch that keeps its position across runs, known from the first frame on. */
export const createPersistedFlagStore = (storageKey: string, defaultValue = false) =>
  create<PersistedFlagState>()((set, get) => ({
    value: mmkv.getBoolean(storageKey) ?? defaultValue,
    set: (value) => {
      if (value === get().value) return;
      mmkv.set(storageKey, value);
      set({ value });
    },
    toggle: () => get().set(!get().value),
  }));
