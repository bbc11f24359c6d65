export const ATTRIBUTION_EVENT_NAME = 'attribution_tag_resolved';

/** What led to a tag of the backend. The last one is other clients' alone. */
export const ATTRIBUTION_EVENT_PATHS = {
  FIRST_LAUNCH: 'first_launch',
  SIGNUP_PROMOTION: 'signup_promotion',
  DEEPLINK_GENERATE: 'deeplink_generate',
} as const;

const { FIRST_LAUNCH, SIGNUP_PROMOTION } = ATTRIBUTION_EVENT_PATHS;
export const ATTRIBUTION_REGISTER_PATHS = { FIRST_LAUNCH, SIGNUP_PROMOTION } as const;

/** A source that clients name by themselves, where the backend knows none. */
export const ATTRIBUTION_CLIENT_SOURCE = { ORGANIC_FALLBACK: 'organic_fallback' } as const;
