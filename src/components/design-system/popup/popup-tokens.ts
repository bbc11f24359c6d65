import { StyleSheet } from 'react-native';
import { Easing } from 'react-native-reanimated';

import { greys } from '../greys';
import { RAISED_SHADOW } from '../surfaceTokens';

const PROMPT_RADIUS = 30;

/** How every popup looks and moves: the prompt dialog, the full-screen celebration and bottom sheets. */
export const popupTokens = {
  prompt: {
    scrim: 'rgba(0,0,0,0.5)',
    /** Least distance between the card and the sides of the screen. */
    gutter: 24,
    maxWidth: 384,
    surface: {
      backgroundColor: '#FFFFFF',
      borderRadius: PROMPT_RADIUS,
      borderCurve: 'continuous',
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: greys.fill,
      overflow: 'hidden',
    },
    surfaceShadow: {
      borderRadius: PROMPT_RADIUS,
      borderCurve: 'continuous',
      boxShadow: RAISED_SHADOW,
    },
    text: { title: greys.ink, body: greys.muted },
    density: {
      compact: { padding: 24, gap: 16, closeSize: 28, closeInset: 12 },
      large: { padding: 32, gap: 20, closeSize: 36, closeInset: 16 },
    },
    motion: {
      enter: { duration: 180, easing: Easing.out(Easing.cubic) },
      exit: { duration: 140, easing: Easing.out(Easing.cubic) },
      enterScale: 0.96,
      exitScale: 0.98,
    },
  },
  celebration: {
    blurIntensity: 72,
    blurTint: 'dark',
    scrim: 'rgba(12,16,24,0.48)',
    text: { eyebrow: 'rgba(255,255,255,0.68)', title: '#FFFFFF', body: 'rgba(255,255,255,0.78)' },
    motion: {
      enter: { damping: 18, stiffness: 150, mass: 0.9 },
      exit: { duration: 220, easing: Easing.in(Easing.cubic) },
    },
  },
  sheet: { handleIndicator: greys.line, surface: '#FFFFFF', topRadius: 38 },
} as const;

export type PopupDensity = keyof typeof popupTokens.prompt.density;

/** How far the touch area of a popup's close button reaches beyond its circle. */
export const POPUP_CLOSE_HIT_SLOP = 8;

/** With reduced motion, popups come and go at once. */
export const POPUP_REDUCED_MOTION_INSTANT = true;
