import {
  type FeatureFlagValue,
  personalizationExperimentHasAssignment,
  resolvePersonalizationExperimentVariant,
} from '@korvanta/constants';
import { resolveRetailerMixVariant, type RetailerMixVariant } from '@korvanta/utils/deals/retailerMix';

/** The shopper's arms in the experiments with the explore feed. */
export interface FeedRanking {
  exploreVariant: string;
  retailerMixVariant?: RetailerMixVariant;
  /** An experiment with the ranking itself runs, which rules the retailer mix out. */
  isInExperiment: boolean;
}

export function resolveFeedRanking(
  personalization: FeatureFlagValue,
  lgbm: FeatureFlagValue,
  retailerMix: FeatureFlagValue,
): FeedRanking {
  if (personalizationExperimentHasAssignment(personalization)) {
    const exploreVariant = resolvePersonalizationExperimentVariant(personalization) ?? 'lgbm';
    return { exploreVariant, isInExperiment: true };
  }
  return {
    exploreVariant: lgbm === 'lgbm_b' ? lgbm : 'lgbm',
    retailerMixVariant: resolveRetailerMixVariant(retailerMix, personalization, lgbm),
    isInExperiment: typeof lgbm === 'string' || lgbm === true,
  };
}
