import { FEATURE_FLAG_KEYS, personalizationExperimentHasAssignment } from '@korvanta/constants';

import type { ProductDeal } from './productDeal';

/** How much of the explore feed other retailers than Amazon get. */
const RETAILER_MIX_VARIANTS = ['control', 'amazon_only', 'non_amazon_10', 'non_amazon_30'] as const;

export type RetailerMixVariant = (typeof RETAILER_MIX_VARIANTS)[number];

/** The arm of the retailer-mix experiment, which gives way to the experiments with the ranking itself. */
export function resolveRetailerMixVariant(
  flagValue: unknown,
  personalizationVariant?: unknown,
  lgbmVariant?: unknown,
): RetailerMixVariant | undefined {
  if (personalizationExperimentHasAssignment(personalizationVariant)) return undefined;
  if (typeof lgbmVariant === 'string' || lgbmVariant === true) return undefined;
  return RETAILER_MIX_VARIANTS.find((variant) => variant === flagValue);
}

type ServedDeal = Pick<ProductDeal, 'ranking_signals'> | null | undefined;

const servedVariant = (deal: ServedDeal) =>
  resolveRetailerMixVariant(deal?.ranking_signals?.retailer_mix_variant);

/** What events about a deal say of the arm that it was served under. */
export function retailerMixAnalytics(deal: ServedDeal): {
  retailer_mix_variant?: RetailerMixVariant;
  feed_slate_id?: string | null;
} {
  const variant = servedVariant(deal);
  return variant ? { retailer_mix_variant: variant, feed_slate_id: deal?.ranking_signals?.slate_id } : {};
}

/** The exposure to report for a page of served deals, if they belong to the experiment. */
export function retailerMixExposure(deals: readonly ServedDeal[]) {
  const variant = servedVariant(deals[0]);
  return variant
    ? { $feature_flag: FEATURE_FLAG_KEYS.RETAILER_MIX_TESTING, $feature_flag_response: variant }
    : undefined;
}

type AttributedDeal = Pick<ProductDeal, 'deal_hash' | 'platform' | 'ranking_signals' | 'is_sponsored'>;

/**
 * The freshly loaded deal with the attribution of the one that the shopper was served, whose experiment or
 * paid placement the visit belongs to.
 */
export function preserveRetailerMixAttribution<Deal extends AttributedDeal>(
  fresh: Deal,
  served: AttributedDeal,
): Deal {
  const signals = served.ranking_signals;
  const isSponsored = !!signals?.sponsored_placement_id;
  const isSame =
    !!fresh.deal_hash && fresh.deal_hash === served.deal_hash && fresh.platform === served.platform;
  if (!isSame || !(isSponsored || signals?.top50_variant || servedVariant(served))) return fresh;
  return { ...fresh, ranking_signals: signals, ...(isSponsored && { is_sponsored: true }) };
}
