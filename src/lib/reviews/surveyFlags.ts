import type { FeatureFlagValue } from '@korvanta/constants';

const OFF = ['false', 'off', 'disabled', '0', 'control'];

/** On until the flag says otherwise. */
export const isStoreReviewFlagEnabled = (value: FeatureFlagValue): boolean =>
  typeof value === 'string' ? !OFF.includes(value.toLowerCase()) : (value ?? true);

/** Influencers record their screens, and are asked nothing. */
export const shouldShowFeedbackModal = (isInfluencerMode: boolean): boolean => !isInfluencerMode;
