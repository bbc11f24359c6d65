import { StyleSheet, type ViewStyle } from 'react-native';

import { greys } from './greys';

/** Height of the visible lip, and the depth to which a pressed face sinks. */
export const GAMIFIED_CTA_LIP = 4;

export const GAMIFIED_CTA_PRESS_IN_MS = 90;
/** After the release the face first gets to (or stays at) the bottom for this long, then rises. */
export const GAMIFIED_CTA_RELEASE_HOLD_MS = 55;
export const GAMIFIED_CTA_PRESS_OUT_MS = 90;

export const DARK_CTA_FACE = '#2F2F2F';
export const DARK_CTA_LIP = '#0A0A0A';
export const ORANGE_CTA_FACE = '#FB7118';
export const ORANGE_CTA_LIP = '#C2410C';
export const NEUTRAL_CTA_FACE = greys.fill;
export const NEUTRAL_CTA_LIP = greys.outline;
export const WHITE_CTA_FACE = '#FFFFFF';
export const WHITE_CTA_LIP = greys.outline;
export const WHITE_CTA_BORDER = greys.line;

type VariantColors = { face: string; lip: string; border?: string };

export const GAMIFIED_CTA_VARIANTS = {
  black: { face: DARK_CTA_FACE, lip: DARK_CTA_LIP },
  orange: { face: ORANGE_CTA_FACE, lip: ORANGE_CTA_LIP },
  neutral: { face: NEUTRAL_CTA_FACE, lip: NEUTRAL_CTA_LIP },
  white: { face: WHITE_CTA_FACE, lip: WHITE_CTA_LIP, border: WHITE_CTA_BORDER },
} satisfies Record<string, VariantColors>;

export type GamifiedCTAVariant = keyof typeof GAMIFIED_CTA_VARIANTS;

/** Room for the lip below the face. */
export function getGamifiedCTAWrapperLayout() {
  return { paddingBottom: GAMIFIED_CTA_LIP };
}

const row: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 9999,
};

/** How the content lies on the face of a raised button. */
export const actionContentStyles = StyleSheet.create({
  default: { ...row, width: '100%', paddingHorizontal: 28, paddingVertical: 17.5, gap: 10.5 },
  medium: { ...row, width: '100%', paddingHorizontal: 28, paddingVertical: 14, gap: 10.5 },
  compact: { ...row, width: '100%', paddingHorizontal: 21, paddingVertical: 12.25, gap: 7 },
  small: { ...row, minHeight: 44, paddingHorizontal: 10.5, paddingVertical: 5.25, gap: 7 },
});

export type ActionContentSize = keyof typeof actionContentStyles;
