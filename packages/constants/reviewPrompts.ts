import { getEnv } from './getEnv';

export const REVIEW_PROMPT_SETTINGS = { RETURNS_BEFORE_RE_PROMPT: 5 } as const;

/** Spins of the wheel before the power-user survey, unless its remote targeting names another number. */
export const POWER_USER_SURVEY_MIN_SPINS = 3;

/** The app's listing in Google's store, opened at its reviews. */
export const APP_STORE_REVIEW_URL = getEnv(
  ['NEXT_PUBLIC_APP_STORE_REVIEW_URL'],
  'https://play.google.com/store/apps/details?id=com.korvanta.app&reviewId=0',
);
