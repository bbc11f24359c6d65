import { createStore } from 'zustand';

import type { NotificationRoutingState } from '@/hooks/useNotificationRouting';

const SAFETY_TIMEOUT_MS = 10_000;
const HIDE_DELAY_MS = 300;

export const createNotificationRouting = () =>
  createStore<NotificationRoutingState>((set, get) => {
    let timer: ReturnType<typeof setTimeout> | undefined;

    function resetRouting() {
      clearTimeout(timer);
      if (get().isRouting) set({ isRouting: false });
    }

    function lowerCoverIn(milliseconds: number) {
      clearTimeout(timer);
      timer = setTimeout(resetRouting, milliseconds);
    }

    return {
      isRouting: false,
      routingId: 0,
      startRouting() {
        const routingId = get().routingId + 1;
        set({ isRouting: true, routingId });
        lowerCoverIn(SAFETY_TIMEOUT_MS);
        return routingId;
      },
      completeRouting(id = get().routingId) {
        if (id === get().routingId) lowerCoverIn(HIDE_DELAY_MS);
      },
      resetRouting,
    };
  });
