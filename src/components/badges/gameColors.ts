import { greys } from '@/components/design-system/greys';
import { DARK_CTA_FACE, DARK_CTA_LIP } from '@/components/design-system/raisedButtonTokens';
import { tints } from '@/components/design-system/tints';

export const GAME_COLORS = {
  primary: tints.orange,
  primaryEdge: '#C2570C',
  neutralFace: '#FFFFFF',
  neutralEdge: greys.outline,
  darkFace: DARK_CTA_FACE,
  darkEdge: DARK_CTA_LIP,
  disabledFace: greys.line,
  disabledEdge: greys.faint,
  ink: greys.ink,
  muted: greys.muted,
  track: greys.fill,
} as const;

/** The lip under a raised button's face, and how far the face sinks. */
export const BUTTON_DEPTH = 4;
