import { tints } from '@/components/design-system/tints';
export const CALENDAR_ACCENT = '#D2450F';
/** The accent, dark enough for small text. */
export const CALENDAR_ACCENT_INK = tints.deepOrange;
export const CALENDAR_ACCENT_TINT = '#FFF1E7';
export const CALENDAR_SURFACE = '#FBFAF8';
export const WHITE = '#FFFFFF';
