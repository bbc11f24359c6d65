import { type PropsWithChildren, useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { NotificationRoutingContext } from '@/hooks/useNotificationRouting';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { hasUnhandledNotificationResponse } from '@/lib/notifications/handledResponses';
import { getLastNotificationResponse } from '@/lib/platform/notificationLaunch';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import { mmkv } from '@/lib/storage/stores';

import { createNotificationRouting } from './createNotificationRouting';

const LAUNCH_PATIENCE_MS = 10_000;

/** The code that opens a notification comes late, and no prompt may get in before the one that started the app. */
function holdPromptsForLaunch() {
  const response = getLastNotificationResponse();
  if (!response || !hasUnhandledNotificationResponse(mmkv, response)) return;
  const release = holdPrompts('link');
  const timer = setTimeout(release, LAUNCH_PATIENCE_MS);
  return () => {
    clearTimeout(timer);
    release();
  };
}

export function NotificationRoutingProvider({ children }: PropsWithChildren) {
  const [store] = useState(createNotificationRouting);
  const routing = useStore(store);
  usePromptHold('link', routing.isRouting);
  const hasRouted = routing.routingId > 0;
  useEffect(() => (hasRouted ? undefined : holdPromptsForLaunch()), [hasRouted]);
  useEffect(() => store.getState().resetRouting, [store]);
  return <NotificationRoutingContext value={routing}>{children}</NotificationRoutingContext>;
}
