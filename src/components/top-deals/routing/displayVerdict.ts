import type { EventProperties } from '@korvanta/analytics/client';
import { reportException } from '@korvanta/utils/crashReporter';
import type { KeyedDeal } from '@korvanta/utils/deals/dealKeys';

export const NOTIFICATION_ROUTING_SETTLE_MS = 800;
export const NOTIFICATION_DISPLAY_VERDICT_MS = 2500;
export const NOTIFICATION_DISPLAY_TIMEOUT_MS = 7000;

export interface PendingNotificationDeal {
  slug: string;
  dealHash?: string;
  asin?: string;
  /** The row that was scrolled to. */
  expectedIndex: number;
  matchByIndex: boolean;
  timestamp: number;
  userInteracted?: boolean;
}

interface ShownRow {
  deal?: KeyedDeal;
  index: number;
}

type Match = { kind: 'match'; row: ShownRow; matchType: 'index' | 'dealHash' | 'asin' };
export type NotificationDisplayVerdict = Match | { kind: 'unverified' | 'mismatch' | 'timeout' | 'wait' };

function matchPendingDeal(pending: PendingNotificationDeal, shown: readonly ShownRow[]): Match | undefined {
  const { dealHash, asin } = pending;
  const ways = [
    ['index', pending.matchByIndex && shown.find(({ index }) => index === pending.expectedIndex)],
    ['dealHash', dealHash && shown.find(({ deal }) => deal?.deal_hash === dealHash)],
    ['asin', asin && shown.find(({ deal }) => deal?.asin === asin)],
  ] as const;
  for (const [matchType, row] of ways) if (row) return { kind: 'match', row, matchType };
  return undefined;
}

/** Whether the shopper sees the deal that a link has promised, given the deals on screen. */
export function evaluateNotificationDisplay(
  pending: PendingNotificationDeal,
  shown: readonly ShownRow[],
  isStillScrolling: boolean,
  now = Date.now(),
): NotificationDisplayVerdict {
  const elapsed = now - pending.timestamp;
  const match = matchPendingDeal(pending, shown);
  if (match) return match;
  if (pending.userInteracted) return { kind: 'unverified' };
  if (elapsed > NOTIFICATION_DISPLAY_TIMEOUT_MS) return { kind: 'timeout' };
  return { kind: !isStillScrolling && elapsed >= NOTIFICATION_DISPLAY_VERDICT_MS ? 'mismatch' : 'wait' };
}

export function reportDisplayVerdict(
  verdict: NotificationDisplayVerdict,
  pending: PendingNotificationDeal,
  firstShown: ShownRow,
  track: (name: string, properties: EventProperties) => unknown,
): void {
  const { deal, index } = verdict.kind === 'match' ? verdict.row : firstShown;
  const about = {
    route_type: 'top_tab_scroll',
    expected_deal_hash: pending.dealHash,
    expected_asin: pending.asin,
    expected_index: pending.expectedIndex,
    actual_deal_hash: deal?.deal_hash,
    actual_asin: deal?.asin,
    actual_index: index,
    match_type: verdict.kind === 'match' ? verdict.matchType : 'none',
    duration_ms: Date.now() - pending.timestamp,
    category: pending.slug,
  };
  if (verdict.kind === 'match') track('notification_routing_succeeded', { ...about, success: true });
  if (verdict.kind === 'unverified') {
    track('notification_routing_unverified', { ...about, reason: 'user_scrolled_before_verification' });
  }
  if (verdict.kind !== 'mismatch') return;
  track('notification_routing_failed', { ...about, success: false, failure_reason: 'display_mismatch' });
  reportException(new Error('Notification routing failed - wrong deal displayed'), {
    tags: { feature: 'notification_routing', validation_result: 'display_mismatch' },
    contexts: {
      expected: { dealHash: pending.dealHash, asin: pending.asin, index: pending.expectedIndex },
      actual: { dealHash: deal?.deal_hash, asin: deal?.asin, index },
      timing: { routingDuration: about.duration_ms, timestamp: new Date().toISOString() },
    },
  });
}
