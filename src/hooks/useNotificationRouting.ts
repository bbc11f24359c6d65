import { createContext, useContext } from 'react';

export interface NotificationRoutingState {
  /** A tapped notification is on its way to its screen, behind a cover. */
  isRouting: boolean;
  /** Of the latest routing; they count up from 1. */
  routingId: number;
  /** Raises the cover, for ten seconds at most, and gives the new routing's id. */
  startRouting(): number;
  /** Lowers the cover shortly. With an id, only if no other routing has started since. */
  completeRouting(id?: number): void;
  /** Lowers the cover at once. */
  resetRouting(): void;
}

export const NotificationRoutingContext = createContext<NotificationRoutingState | null>(null);

/** The three operations never change. */
export function useNotificationRouting(): NotificationRoutingState {
  const routing = useContext(NotificationRoutingContext);
  if (!routing) throw new Error('useNotificationRouting must be used within NotificationRoutingProvider');
  return routing;
}
