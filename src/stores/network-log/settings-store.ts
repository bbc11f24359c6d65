import { create } from 'zustand';

import { guarded } from '@/lib/guarded';
import { NETWORK_LOG_KEYS } from '@/lib/network-log/keys';
import { mmkv, readJson } from '@/lib/storage';

export const NETWORK_LOGGER_BUFFER_LIMITS = [50, 200, 500, 1000] as const;
export const DEFAULT_NETWORK_LOGGER_BUFFER_LIMIT = 200;

type BufferLimit = (typeof NETWORK_LOGGER_BUFFER_LIMITS)[number];

interface Settings {
  enabled: boolean;
  userHasSetEnabled: boolean;
  captureBodies: boolean;
  bufferLimit: BufferLimit;
}

interface NetworkLoggerState extends Settings {
  setEnabled(enabled: boolean): void;
  setCaptureBodies(captureBodies: boolean): void;
  setBufferLimit(bufferLimit: BufferLimit): void;
  reset(): void;
}

function readSettings(stored: unknown): Settings {
  const { enabled, userHasSetEnabled, captureBodies, bufferLimit } = (stored ?? {}) as Partial<Settings>;
  return {
    enabled: enabled === true && userHasSetEnabled === true,
    userHasSetEnabled: userHasSetEnabled === true,
    captureBodies: captureBodies === true,
    bufferLimit:
      NETWORK_LOGGER_BUFFER_LIMITS.find((limit) => limit === bufferLimit) ??
      DEFAULT_NETWORK_LOGGER_BUFFER_LIMIT,
  };
}

const NOT_KEPT = '[network-logger] settings were not kept';

/** What the network log captures on this phone. */
export const useNetworkLoggerStore = create<NetworkLoggerState>((set, get) => {
  function change(settings: Partial<Settings>) {
    set(settings);
    guarded(NOT_KEPT, () => mmkv.set(NETWORK_LOG_KEYS.settings, JSON.stringify(get())));
  }
  return {
    ...readSettings(readJson(mmkv, NETWORK_LOG_KEYS.settings)),
    setEnabled: (enabled) => change({ enabled, userHasSetEnabled: true }),
    setCaptureBodies: (captureBodies) => change({ captureBodies }),
    setBufferLimit: (bufferLimit) => change({ bufferLimit }),
    reset() {
      set(readSettings(undefined));
      guarded(NOT_KEPT, () => mmkv.remove(NETWORK_LOG_KEYS.settings));
    },
  };
});
