import { withFallback } from './fontFallback';

/** The app's typeface: each weight is a font file of its own, registered under its own family name. */
export const APP_FONT_FAMILIES = {
  regular: withFallback('PlusJakartaSans'),
  medium: withFallback('PlusJakartaSansMedium'),
  semibold: withFallback('PlusJakartaSansSemiBold'),
  bold: withFallback('PlusJakartaSansBold'),
} as const;

/** Italics have a file of their own too: asked for by `fontStyle`, a phone takes its system's typeface. */
export const ITALIC = { fontFamily: withFallback('PlusJakartaSansItalic') } as const;

export type AppFontWeight = keyof typeof APP_FONT_FAMILIES;

/** Fractions of the font size. */
export const APP_FONT_METRICS = { descender: 0.222, capHeight: 0.745 } as const;

/**
 * The face of a weight, to spread into a text style. The weight is reset because the face already carries
 * it: a browser would otherwise thicken the bold face a second time.
 */
export function getAppFontFaceStyle(weight: AppFontWeight, _platform?: string) {
  return { fontFamily: APP_FONT_FAMILIES[weight], fontWeight: 'normal' } as const;
}

/**
 * How far (in half points, negative is up) a single line has to move so that the middle of its capital
 * letters sits on the middle of its line box.
 */
export function getTextOpticalCenterOffset(fontSize: number, lineHeight: number): number {
  const capMiddle =
    lineHeight - APP_FONT_METRICS.descender * fontSize - (APP_FONT_METRICS.capHeight * fontSize) / 2;
  return Math.round((lineHeight / 2 - capMiddle) * 2) / 2;
}
