import { brightness, parseHex } from '@/lib/colorMath';
import { clamp } from '@korvanta/utils/clamp';

/** Below this brightness a brand colour takes white ink. */
const DARK_BRAND_BELOW = 0.65;

/** Whether a colour is darker than the threshold (0 to 1). A colour that cannot be read is not dark. */
export function isColorDark(color: string, threshold = 0.5): boolean {
  return brightness(color) / 255 < threshold;
}

/** The colour with every channel multiplied; anything but six hexadecimal digits comes back unchanged. */
export function shadeHex(color: string, factor: number): string {
  const shaded = parseHex(color)?.map((channel) => clamp(Math.round(channel * factor), 0, 255));
  return shaded ? `rgb(${shaded.join(', ')})` : color;
}

/** A brand colour and its darker companion, for a gradient. */
export function brandGradientStops(color: string, options: { isDark?: boolean } = {}): [string, string] {
  const isDark = options.isDark ?? isColorDark(color, DARK_BRAND_BELOW);
  return [color, shadeHex(color, isDark ? 0.72 : 0.88)];
}
