import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { createJsonStorage } from '@/lib/storage';

interface StreamerModeState {
  streamerMode: boolean;
  setStreamerMode(isOn: boolean): void;
  toggleStreamerMode(): void;
}

/** While it is on, an admin's feeds look as a shopper's do: for screenshots, videos and shared screens. */
export const useStreamerModeStore = create<StreamerModeState>()(
  persist(
    (set) => ({
      streamerMode: false,
      setStreamerMode: (streamerMode) => set({ streamerMode }),
      toggleStreamerMode: () => set(({ streamerMode }) => ({ streamerMode: !streamerMode })),
    }),
    { name: 'streamer-mode', storage: createJsonStorage<{ streamerMode: boolean }>() },
  ),
);
