import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import {
  isOnboardingAssignment,
  type OnboardingArm,
  type OnboardingSlideSwitches,
  type OnboardingVariant,
  resolveOnboardingArm,
  resolveOnboardingSlides,
  resolveOnboardingVariant,
} from './onboardingArms';

const { ONBOARDING_REFRESH, RATE_US_ONBOARDING } = FEATURE_FLAG_KEYS;

export interface OnboardingExperiment {
  variant: OnboardingVariant;
  arm: OnboardingArm;
  slides: OnboardingSlideSwitches;
  /** The flags were known in time, and named an arm. */
  resolved: boolean;
  /** The flag's value, when resolved. */
  raw?: boolean | OnboardingArm;
  rateUsEnabled: boolean;
}

type Flags = Pick<ProductAnalyticsClient, 'getFeatureFlags' | 'getFeatureFlagPayload'>;

/** Without flags it is the legacy tutorial. */
export function chooseExperiment(flags: Flags | null): OnboardingExperiment {
  const values = flags?.getFeatureFlags();
  const value = values?.[ONBOARDING_REFRESH];
  const resolved = isOnboardingAssignment(value);
  const raw = resolved ? value : undefined;
  const arm = resolveOnboardingArm(raw);
  const payload = resolved ? flags?.getFeatureFlagPayload(ONBOARDING_REFRESH) : undefined;
  return {
    variant: resolveOnboardingVariant(raw),
    arm,
    slides: resolveOnboardingSlides(arm, payload),
    resolved,
    raw,
    rateUsEnabled: values?.[RATE_US_ONBOARDING] === true,
  };
}

export const experimentTags = ({ variant, arm, resolved }: OnboardingExperiment) => ({
  onboarding_variant: variant,
  onboarding_arm: arm,
  onboarding_flag_resolved: resolved,
});

/** Straight to product analytics: the marketing services have no use for it. */
export function reportExposure(
  client: Pick<ProductAnalyticsClient, 'capture'> | null,
  experiment: OnboardingExperiment,
): void {
  const { resolved, raw } = experiment;
  const flag = { $feature_flag: ONBOARDING_REFRESH, $feature_flag_response: raw };
  if (resolved) client?.capture('$feature_flag_called', flag);
  if (typeof raw === 'string') client?.capture('$experiment_exposure', flag);
  client?.capture('onboarding_experiment_exposed', experimentTags(experiment));
}
