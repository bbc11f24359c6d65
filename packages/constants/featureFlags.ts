/** Every feature flag that the app reads, by its key at the analytics service. */
export const FEATURE_FLAG_KEYS = {
  DEAL_FEEDBACK_STORE_REVIEW_FUNNEL: 'deal-feedback-store-review-funnel',
  /** Underscores, unlike all others. */
  MOBILE_SPIN_REVIEW_PROMPT_TYPE: 'mobile_spin_review_prompt_type',
  POWER_USER_SURVEY_CONFIG: 'power-user-survey-config',
  OUTAGE_GATE: 'outage-gate',
  OTA_UPDATES_ENABLED: 'ota-updates-enabled',
  OTA_RELOAD_ENABLED: 'ota-reload-enabled',
  BACKEND_URL: 'backend-url',
  RATE_US_ONBOARDING: 'rate-us-onboarding',
  ONBOARDING_REFRESH: 'onboarding-refresh-v2',
  ONBOARDING_ACCOUNT_CREATION: 'onboarding-account-creation',
  EXPLORE_RANKING: 'explore-ranking',
  DEAL_DETAILS_FUNNEL: 'deal-details-funnel',
  DEAL_COMMENTS: 'deal-comments',
  DEAL_NOT_INTERESTED: 'deal-not-interested',
  LGBM_TESTING: 'lgbm-testing',
  RETAILER_MIX_TESTING: 'retailer-mix-testing',
  PERSONALIZATION_TESTING: 'personalized-lgbm-testing',
  ADS_LANDING_HEADER: 'ads-landing-header',
  DISCOVER_CHANGES: 'discover-changes',
  COMMUNITY: 'community-v2',
  PUBLIC_USER_PROFILES: 'public-user-profiles',
  PROFILE_BADGES: 'profile-badges-v2',
  SHOPPING_PREFERENCES: 'shopping-preferences',
  SAVED_COUNTER: 'saved-counter',
  FEED_SLATE_LOGGING: 'feed-slate-logging',
  SUGGESTION_SLATE_LOGGING: 'suggestion-slate-logging',
  SUGGESTION_RERANKER: 'search-suggestions-reranker',
  TOP50_RERANK: 'top50-rerank',
  SIZE_FILTER: 'mobile-size-filter',
} as const;

export type FeatureFlagKey = (typeof FEATURE_FLAG_KEYS)[keyof typeof FEATURE_FLAG_KEYS];

/** On, off, or the name of a variant; undefined while the flags have not loaded. */
export type FeatureFlagValue = boolean | string | undefined;
