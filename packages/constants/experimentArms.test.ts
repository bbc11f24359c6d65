import {
  resolvePersonalizationExperimentVariant,
  resolveSuggestionRerankerVariant,
  resolveTop50Variant,
} from '.';

test.each([
  [resolveTop50Variant, 'control', 'ctr'],
  [resolveTop50Variant, 'personal', 'personal'],
  [resolveTop50Variant, 'CTR', null],
  [resolveSuggestionRerankerVariant, ' boosted ', ' boosted '],
  [resolveSuggestionRerankerVariant, '  ', null],
  [resolvePersonalizationExperimentVariant, 'lgbm', 'lgbm'],
  [resolvePersonalizationExperimentVariant, 'personalized_', 'personalized_'],
  [resolvePersonalizationExperimentVariant, 'lgbm_b', null],
  [resolvePersonalizationExperimentVariant, true, null],
])('%p of %p', (resolve, value, arm) => expect(resolve(value)).toBe(arm));
