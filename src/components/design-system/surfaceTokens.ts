/** The soft shadow under every raised light surface. */
export const RAISED_SHADOW = '0px 2px 7px rgba(17, 24, 39, 0.08)';

/** Filter controls and filter sheets. */
export const filterColors = {
  idleFace: '#FFFFFF',
  idleBorder: '#EDEBE7',
  idleLip: '#E4E2DE',
  idleText: '#5C5C5C',
  idleWell: '#F7F7F7',
  strongText: '#171717',
  activeFace: '#FFF1E8',
  activeBorder: '#FFC49E',
  activeText: '#9B3B13',
  primary: '#FF5E24',
} as const;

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

/** Filter controls that are raised on a lip. */
export const raisedFilterTokens = {
  height: 40,
  /** With the lip; what a row of them reserves. */
  outerHeight: 44,
  paddingX: 16,
  iconPaddingX: 12,
  gap: 8,
  iconSize: 16,
} as const;
