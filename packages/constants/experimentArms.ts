export const PERSONALIZATION_EXPERIMENT_CONTROL = 'lgbm';
export const PERSONALIZATION_EXPERIMENT_TREATMENT = 'personalized_zazuravor_q';
export const PERSONALIZATION_ARM_PREFIX = 'personalized_';
export const SUGGESTION_RERANKER_DEFAULT = 'default';

type Top50Variant = 'ctr' | 'personal';

export const isPersonalizedExperimentArm = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith(PERSONALIZATION_ARM_PREFIX);

/** The arm of the personalization experiment that a flag value names, if it names one. */
export const resolvePersonalizationExperimentVariant = (value: unknown): string | null =>
  value === PERSONALIZATION_EXPERIMENT_CONTROL || isPersonalizedExperimentArm(value) ? value : null;

export const personalizationExperimentHasAssignment = (value: unknown): value is string =>
  typeof value === 'string';

export const resolveSuggestionRerankerVariant = (value: unknown): string | null =>
  typeof value === 'string' && value.trim() ? value : null;

/** "control" is an older name of the arm "ctr". */
export function resolveTop50Variant(value: unknown): Top50Variant | null {
  if (value === 'control' || value === 'ctr') return 'ctr';
  return value === 'personal' ? value : null;
}
