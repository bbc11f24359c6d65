import { create } from 'zustand';

import { isStoredEntry, toStoredEntry, type NetworkLogEntry } from '@/lib/network-log/entries';
import { NETWORK_LOG_KEYS } from '@/lib/network-log/keys';
import { mmkv, readJson } from '@/lib/storage';

import { useNetworkLoggerStore } from './settings-store';

const SAVE_DELAY_MS = 250;
const MOST_RESTORED = 1000;
const GUEST = 'guest';

interface NetworkLogBuffer {
  /** The newest first. */
  entries: NetworkLogEntry[];
  /** Whose requests these are; null for a guest's. */
  owner: string | null;
  push(entry: NetworkLogEntry): void;
  clear(): void;
  setOwner(owner: string | null): void;
}

function write(key: string, text: string): void {
  try {
    if (mmkv.getString(key) !== text) mmkv.set(key, text);
  } catch {
    // The log lives on in memory.
  }
}

const save = (entries: NetworkLogEntry[]) =>
  write(NETWORK_LOG_KEYS.buffer, JSON.stringify(entries.map(toStoredEntry)));

const bufferLimit = () => useNetworkLoggerStore.getState().bufferLimit;

/** Requests of which nobody knows whose they are do not come back. */
function restore(): Pick<NetworkLogBuffer, 'entries' | 'owner'> {
  try {
    const owner = mmkv.getString(NETWORK_LOG_KEYS.owner);
    if (owner === undefined) write(NETWORK_LOG_KEYS.owner, GUEST);
    const stored = owner === undefined ? [] : readJson(mmkv, NETWORK_LOG_KEYS.buffer);
    const entries = Array.isArray(stored) ? stored.filter(isStoredEntry).slice(0, MOST_RESTORED) : [];
    save(entries);
    return {
      entries: entries.slice(0, bufferLimit()).map(toStoredEntry),
      owner: owner && owner !== GUEST ? owner : null,
    };
  } catch {
    return { entries: [], owner: null };
  }
}

export const useNetworkLogBufferStore = create<NetworkLogBuffer>((set, get) => {
  let pendingSave: ReturnType<typeof setTimeout> | undefined;

  function keep(entries: NetworkLogEntry[]) {
    set({ entries: entries.slice(0, bufferLimit()) });
    pendingSave ??= setTimeout(() => {
      pendingSave = undefined;
      save(get().entries);
    }, SAVE_DELAY_MS);
  }

  useNetworkLoggerStore.subscribe((settings) => {
    if (get().entries.length > settings.bufferLimit) keep(get().entries);
  });

  return {
    ...restore(),
    push: (entry) => keep([entry, ...get().entries]),
    clear() {
      clearTimeout(pendingSave);
      pendingSave = undefined;
      save([]);
      set({ entries: [] });
    },
    setOwner(owner) {
      set({ owner });
      write(NETWORK_LOG_KEYS.owner, owner ?? GUEST);
    },
  };
});
