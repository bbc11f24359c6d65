import { type FeedRanking, resolveFeedRanking } from '@/lib/deals/loader/feedRanking';
import { FEATURE_FLAG_KEYS, personalizationExperimentHasAssignment } from '@korvanta/constants';

import { useExperimentVariant } from './useExperimentVariant';
import { useFeatureFlag } from './useFeatureFlag';

/** How this shopper's explore feed is ranked. The retailer mix counts as seen only when a page carries it. */
export function useFeedRanking(): FeedRanking {
  const personalization = useExperimentVariant(FEATURE_FLAG_KEYS.PERSONALIZATION_TESTING);
  const lgbm = useExperimentVariant(
    personalizationExperimentHasAssignment(personalization) ? null : FEATURE_FLAG_KEYS.LGBM_TESTING,
  );
  return resolveFeedRanking(personalization, lgbm, useFeatureFlag(FEATURE_FLAG_KEYS.RETAILER_MIX_TESTING));
}
