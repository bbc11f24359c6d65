import { tints } from './tints';
/** Filter controls and filter sheets. */
export const filterColors = {
  idleFace: '#FFFFFF',
  idleBorder: '#EDEBE7',
  idleLip: '#E4E2DE',
  idleText: '#5C5C5C',
  idleWell: '#F7F7F7',
  strongText: '#171717',
  activeFace: tints.peach,
  activeBorder: '#FFC49E',
  activeText: '#9B3B13',
  primary: '#FF5E24',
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
