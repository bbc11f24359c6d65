/** How the grey of a loading picture moves, on phones and in browsers. */
export const RESTING_OPACITY = 0.4;
export const PULSE_DELAY_MS = 150;
export const HALF_PULSE_MS = 800;
export const PULSES = 5;
export const FADE_OUT_MS = 120;
