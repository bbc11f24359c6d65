/** Below this brightness a brand colour takes white ink. */
const DARK_BRAND_BELOW = 0.65;

/** Red, green and blue of "#rrggbb"; a channel that cannot be read is not a number. */
function channels(color: string): [number, number, number] {
  const hex = color.replace('#', '');
  const channel = (at: number) => parseInt(hex.slice(at, at + 2), 16);
  return [channel(0), channel(2), channel(4)];
}

/** Whether a colour is darker than the threshold (0 to 1). A colour that cannot be read is not dark. */
export function isColorDark(color: string, threshold = 0.5): boolean {
  const [red, green, blue] = channels(color);
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 < threshold;
}

/** The colour with every channel multiplied; anything but six hexadecimal digits comes back unchanged. */
export function shadeHex(color: string, factor: number): string {
  if (!/^#?[0-9a-f]{6}$/i.test(color)) return color;
  const shaded = channels(color).map((channel) => Math.min(255, Math.max(0, Math.round(channel * factor))));
  return `rgb(${shaded.join(', ')})`;
}

/** A brand colour and its darker companion, for a gradient. */
export function brandGradientStops(color: string, options: { isDark?: boolean } = {}): [string, string] {
  const isDark = options.isDark ?? isColorDark(color, DARK_BRAND_BELOW);
  return [color, shadeHex(color, isDark ? 0.72 : 0.88)];
}
