export const REVIEW_PROMPT_SETTINGS = { RETURNS_BEFORE_RE_PROMPT: 5 } as const;

/** Spins of the wheel before the power-user survey, unless its remote targeting names another number. */
export const POWER_USER_SURVEY_MIN_SPINS = 3;
