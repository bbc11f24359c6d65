import { useEffect, useRef, useState } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAppActivity } from '@/hooks/useAppActivity';
import { useStableHandler } from '@/hooks/useStableHandler';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  getNotificationPermissionAnalyticsProps,
  markNotificationReenablePromptShown,
  shouldShowNotificationReenablePrompt,
  syncNotificationPermissionStatus,
} from '@/lib/notifications/permission';
import { openNotificationSettings } from '@/lib/platform/notifications';
import { takePromptTurn } from '@/lib/prompts/promptTurn';
import {
  type ReenablePromptRequest,
  useNotificationPermission,
} from '@/stores/notification-permission-store';
import type { EventProperties } from '@korvanta/analytics/client';

type SheetCode = typeof import('./NotificationReenablePromptSheet');

const loadSheet = (): Promise<SheetCode> => import('./NotificationReenablePromptSheet');

/** Follows the permission to notify, and asks a shopper who has turned it off once, when they like a deal. */
export function NotificationPermissionWatcher() {
  const { track } = useAnalytics();
  const [sheet, setSheet] = useState<'open' | 'closing' | null>(null);
  const [code, setCode] = useState<SheetCode>();
  const unanswered = useRef<EventProperties>(null);
  const endTurn = useRef<() => void>(null);

  const sync = useStableHandler(async (source: string) => {
    const currentPermission = await syncNotificationPermissionStatus(source, track);
    if (currentPermission) useNotificationPermission.setState({ currentPermission });
  });
  useEffect(() => void sync('startup'), [sync]);
  useAppActivity(({ type }) => type === 'foreground' && void sync('foreground'));

  const request = useStableHandler(async (like: ReenablePromptRequest = {}) => {
    await sync('deal_like');
    const permission = useNotificationPermission.getState().currentPermission;
    if (!permission || !shouldShowNotificationReenablePrompt(permission.status)) return false;
    // A prompt whose code does not come has not been shown: the next like tries again.
    const loaded = await loadSheet().catch(() => undefined);
    const giveTurnBack =
      loaded && shouldShowNotificationReenablePrompt(permission.status) && takePromptTurn();
    if (!giveTurnBack) return false;
    setCode(loaded);
    endTurn.current = giveTurnBack;
    markNotificationReenablePromptShown();
    const source = like.source ?? 'deal_like';
    unanswered.current = {
      ...getNotificationPermissionAnalyticsProps(permission),
      source,
      source_path_breakdown: like.sourcePathBreakdown ?? [source],
      deal: like.deal,
    };
    void track('notification_reenable_prompt_shown', unanswered.current);
    setSheet('open');
    return true;
  });
  useEffect(() => {
    useNotificationPermission.setState({ requestReenablePromptAfterLike: request });
    return () => {
      const { requestReenablePromptAfterLike } = useNotificationPermission.getInitialState();
      useNotificationPermission.setState({ requestReenablePromptAfterLike });
      endTurn.current?.();
    };
  }, [request]);

  /** Only the first answer counts. */
  function answer(outcome: 'accepted' | 'dismissed') {
    if (!unanswered.current) return;
    void track(`notification_reenable_prompt_${outcome}`, unanswered.current);
    unanswered.current = null;
    setSheet('closing');
    if (outcome === 'dismissed') return;
    openNotificationSettings().then(
      () => sync('foreground'),
      (error) =>
        logger.warn(
          { context: LOG_CONTEXTS.UI },
          '[NotificationPermission] Failed to open app settings',
          error,
        ),
    );
  }

  function forgetSheet() {
    setSheet(null);
    endTurn.current?.();
    endTurn.current = null;
  }

  return (
    sheet &&
    code && (
      <code.NotificationReenablePromptSheet
        visible={sheet === 'open'}
        onAccept={() => answer('accepted')}
        onCancel={() => answer('dismissed')}
        onDismiss={forgetSheet}
      />
    )
  );
}
