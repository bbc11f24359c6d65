import type { ComponentType } from 'react';

import type { AnalyticsSource } from '@korvanta/analytics/analyticsSource';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/*
 * What other features bring to cards and rows. A feature that is not there yet leaves its place empty, and the
 * card then does without: no heart and no gap for it, no entry in the menu, nothing counted. Each entry loads its
 * module itself, with `require`, as in the shell's slots.
 */

interface LikeButtonProps {
  deal: ProductDeal;
  size: number;
  getAnalyticsSource?: () => AnalyticsSource;
  getAnalyticsSourcePathBreakdown?: () => AnalyticsSource[];
}

export interface CardLikeButtonProps extends LikeButtonProps {
  likedColor: string;
  likedFill: string;
  unlikedFill: string;
  showZeroCount?: boolean;
  /** Takes the place of the button's own like. */
  onPress?: () => void;
}

/** The heart at the top right of a card. */
export const CardLikeButton: ComponentType<CardLikeButtonProps> | undefined = undefined;

export interface RowLikeButtonProps extends LikeButtonProps {
  color: string;
  likedColor: string;
  layout: 'vertical';
  countSize: 'xs';
  testID: string;
}

/** The heart of a list row, with its count below it. */
export const RowLikeButton: ComponentType<RowLikeButtonProps> | undefined = undefined;

export interface DislikeContext {
  source: AnalyticsSource;
  sourcePathBreakdown: AnalyticsSource[];
  position?: number;
  exploreVariant?: string;
}

/** Each gives whether the change was saved. */
export interface Dislikes {
  dislike(deal: ProductDeal, context: DislikeContext): Promise<boolean>;
  undislike(deal: ProductDeal, context: DislikeContext): Promise<boolean>;
}

/** Hides a deal from the shopper's lists, and brings it back. */
export const useDislikes: (() => Dislikes) | undefined = undefined;

/** Counts a share towards the shopper's badges. Never fails. */
export const trackBadgeMetric: ((metric: 'deal_share') => unknown) | undefined = undefined;

/** The developer's switch that tints and measures the regions of every card. */
export const useDealCardDebugLayout: (() => boolean) | undefined = undefined;

/** Keeps count of what is mounted, for the memory telemetry. */
export const adjustMemoryGauge: ((gauge: 'deal_rails_mounted', change: number) => void) | undefined = undefined;
