import { type PropsWithChildren, useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { NotificationRoutingContext } from '@/hooks/useNotificationRouting';
import { usePromptHold } from '@/hooks/usePromptTurn';

import { createNotificationRouting } from './createNotificationRouting';

export function NotificationRoutingProvider({ children }: PropsWithChildren) {
  const [store] = useState(createNotificationRouting);
  const routing = useStore(store);
  usePromptHold('link', routing.isRouting);
  useEffect(() => store.getState().resetRouting, [store]);
  return <NotificationRoutingContext value={routing}>{children}</NotificationRoutingContext>;
}
