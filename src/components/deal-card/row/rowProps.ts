import type { ComponentType } from 'react';

import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { servedSlateId } from '@korvanta/utils/servedSlate';

import type { RowPressInputs } from '../press/dealPress';

export interface OverflowButtonProps {
  deal: ProductDeal;
  /** The deal's place in its list. */
  position?: number;
}

export interface DealListItemProps extends RowPressInputs {
  /** The heart, and with `showShare` the share button. */
  showActions?: boolean;
  showShare?: boolean;
  actionsPosition?: 'top-right' | 'bottom-right';
  showQualityBadges?: boolean;
  /** Stands below actions at the top right. */
  OverflowButton?: ComponentType<OverflowButtonProps>;
  overflowPosition?: number;
  /** Taken from lists that number their items; a row does not show it. */
  debugIndex?: number;
}

/** Whatever the row draws of its deal, or reports, belongs here: else it goes on showing the old value. */
const DEAL_FIELDS = [
  // One list may hold two variants of a product under one id.
  'id',
  'asin',
  'deal_hash',
  'currency',
  'marketplace_id',
  'explore_variant',
  'new_price',
  'sns_base_price',
  'list_price',
  'input_commission',
  'creator_commission_percentage',
  'external_provider_commission',
  'expected_revenue_per_click',
  'expired_at',
  'is_amazon_choice',
  'is_name_brand',
  'today_top_deals_position',
  'bought_past_month',
  'lowest_price_3_months',
  'requires_paid_shipping',
  'title',
  'image',
] as const satisfies readonly (keyof ProductDeal)[];

const PROPS = [
  'showActions',
  'showQualityBadges',
  'collectionSlug',
  'collectionTitle',
  'funnelSource',
  'allDealsRef',
  'funnelContinuationRef',
  'funnelQuery',
  'funnelFilterCount',
  'funnelExploreVariant',
  'OverflowButton',
  'overflowPosition',
] as const satisfies readonly (keyof DealListItemProps)[];

/** Whether a drawn row can stay as it is: a list that is loaded again brings equal deals as new records. */
export function isSameRow(before: DealListItemProps, after: DealListItemProps): boolean {
  return (
    DEAL_FIELDS.every((field) => before.deal[field] === after.deal[field]) &&
    before.deal.image_ids?.[0] === after.deal.image_ids?.[0] &&
    // A press is put down to the list that served the deal, and each answer is a new one.
    servedSlateId(before.deal) === servedSlateId(after.deal) &&
    PROPS.every((name) => before[name] === after[name])
  );
}
