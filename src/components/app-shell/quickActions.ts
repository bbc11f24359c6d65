import { useEffect, useEffectEvent, useState } from 'react';

import { NavigationState } from '@/lib/navigation/navigation-state';
import { atNewStart } from '@/lib/newStart';
import { isLaunchLinkOld } from '@/lib/platform/launchLink';
import { launchQuickAction, subscribeQuickActions, type QuickActionItem } from '@/lib/platform/quickActions';
import { openSupportChat } from '@/lib/support-chat/openSupportChat';

export const SUPPORT_QUICK_ACTION_ID = 'korvanta.support';

/** What the launcher offers when the app's icon is held: help, before somebody deletes the app. */
export function buildQuickActions(translate: (key: string) => string, platform: string): QuickActionItem[] {
  return [
    {
      id: SUPPORT_QUICK_ACTION_ID,
      title: translate('support.title'),
      subtitle: translate('support.description'),
      icon: platform === 'ios' ? 'symbol:exclamationmark.triangle' : 'alert_triangle',
    },
  ];
}

/** The chat opens over the first screen, however early the action comes. */
export function activateQuickAction(action: { id: string }): void {
  if (action.id === SUPPORT_QUICK_ACTION_ID) NavigationState.runWhenReady(openSupportChat);
}

/** The system names it for as long as the process lives, and again to screens that it makes anew: only one start counts. */
let launchAction = isLaunchLinkOld() ? undefined : launchQuickAction;
atNewStart(() => (launchAction = undefined));

/** Calls back for the action that launched the app, and for every later one. */
export function useQuickActionCallback(callback: (action: { id: string }) => void): void {
  const activate = useEffectEvent(callback);
  useEffect(() => {
    if (launchAction) activate(launchAction);
    return subscribeQuickActions((action) => activate(action));
  }, []);
}

/** The latest quick action, for a component that shows something about it. */
export function useQuickAction(): { id: string } | undefined {
  const [action, setAction] = useState(launchAction);
  useQuickActionCallback(setAction);
  return action;
}
