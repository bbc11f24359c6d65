import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

/** On, off, or the name of a variant; the payload is what the flag brings along. */
export interface Flag {
  value: boolean | string;
  payload?: unknown;
}

/** Features are on, so that they can be seen; experiments have no arm, and nothing is out of order. */
const ON = new Set<string>([
  FEATURE_FLAG_KEYS.OTA_UPDATES_ENABLED,
  FEATURE_FLAG_KEYS.RATE_US_ONBOARDING,
  FEATURE_FLAG_KEYS.DEAL_COMMENTS,
  FEATURE_FLAG_KEYS.DEAL_NOT_INTERESTED,
  FEATURE_FLAG_KEYS.COMMUNITY,
  FEATURE_FLAG_KEYS.PUBLIC_USER_PROFILES,
  FEATURE_FLAG_KEYS.PROFILE_BADGES,
  FEATURE_FLAG_KEYS.SHOPPING_PREFERENCES,
  FEATURE_FLAG_KEYS.SAVED_COUNTER,
  FEATURE_FLAG_KEYS.FEED_SLATE_LOGGING,
  FEATURE_FLAG_KEYS.SUGGESTION_SLATE_LOGGING,
  FEATURE_FLAG_KEYS.SIZE_FILTER,
]);

/** Flags that the analytics service does not know until somebody sets them. */
const UNSET = new Set<string>([
  FEATURE_FLAG_KEYS.DEAL_FEEDBACK_STORE_REVIEW_FUNNEL,
  FEATURE_FLAG_KEYS.BACKEND_URL,
  FEATURE_FLAG_KEYS.PERSONALIZATION_TESTING,
  FEATURE_FLAG_KEYS.LGBM_TESTING,
  FEATURE_FLAG_KEYS.RETAILER_MIX_TESTING,
  FEATURE_FLAG_KEYS.ONBOARDING_REFRESH,
  FEATURE_FLAG_KEYS.ONBOARDING_ACCOUNT_CREATION,
  FEATURE_FLAG_KEYS.SUGGESTION_RERANKER,
  FEATURE_FLAG_KEYS.TOP50_RERANK,
  FEATURE_FLAG_KEYS.MOBILE_SPIN_REVIEW_PROMPT_TYPE,
]);

export const flagKeys: string[] = Object.values(FEATURE_FLAG_KEYS);

export const createFlags = (): Map<string, Flag> =>
  new Map(flagKeys.filter((key) => !UNSET.has(key)).map((key) => [key, { value: ON.has(key) }]));
