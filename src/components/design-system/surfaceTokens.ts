/** The soft shadow under every raised light surface. */
export const RAISED_SHADOW = '0px 2px 7px rgba(17, 24, 39, 0.08)';

/** Chips and filter pills. */
export const pillTokens = {
  height: 36,
  radius: 9999,
  paddingX: 14,
  iconGap: 6,
  iconSize: 16,
  /** The chevron or cross at the end. */
  affordanceSize: 14,
} as const;
