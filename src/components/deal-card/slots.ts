/* eslint-disable @typescript-eslint/no-require-imports */
import { withBadgeMetrics } from '@/lib/badges/withBadgeMetrics';

/*
 * What other features bring to cards and rows. A feature that is not there yet leaves its place empty, and the
 * card then does without: no heart and no gap for it, no entry in the menu, nothing counted. Each entry loads its
 * module itself, with `require`, as in the shell's slots.
 */

export type { CardLikeButtonProps } from '@/components/favorites/CardLikeButton';

/** The heart at the top right of a card. */
export const CardLikeButton = (
  require('@/components/favorites/CardLikeButton') as typeof import('@/components/favorites/CardLikeButton')
).LikeButton;

/** The heart of a list row, with its count below it. */
export const RowLikeButton = (
  require('@/components/favorites/ActionsLikeButton') as typeof import('@/components/favorites/ActionsLikeButton')
).LikeButton;

/** Hides a deal from the shopper's lists, and brings it back. */
export const useDislikes = (require('@/hooks/useDislikes') as typeof import('@/hooks/useDislikes'))
  .useDislikes;

/** Counts a share towards the shopper's badges. Never fails. */
export const trackBadgeMetric = (metric: 'deal_share'): void =>
  withBadgeMetrics((metrics) => metrics.trackBadgeMetric(metric));

/** The developer's switch that tints and measures the regions of every card. */
export { useDealCardDebugLayout } from './card/useDealCardDebugLayout';
