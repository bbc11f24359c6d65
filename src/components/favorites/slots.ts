import { withBadgeMetrics } from '@/lib/badges/withBadgeMetrics';
import type { dealReference, LikeOrigin } from '@/lib/likes/markEvents';
import { useNotificationPermission } from '@/stores/notification-permission-store';

/* What other features do once a like is saved. An empty place is absent. */

/** Counts a like towards the shopper's badges. Never fails. */
export const trackDealLiked = (asin: string) => withBadgeMetrics((metrics) => metrics.trackDealLiked(asin));

export type LikePromptRequest = (like: LikeOrigin & { deal: ReturnType<typeof dealReference> }) => unknown;

/** Offers to turn notifications on again; nobody waits for it. */
export const useReenablePromptAfterLike = (): LikePromptRequest =>
  useNotificationPermission((permission) => permission.requestReenablePromptAfterLike);
