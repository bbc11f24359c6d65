import { clamp } from '@korvanta/utils/clamp';

export type Rgb = [red: number, green: number, blue: number];

const WHITE = '#ffffff';
/** Greys have no hue of their own: they are given this warm orange. */
const GREY_HUE = 28 / 360;
const GREY_SATURATION = 0.55;

/** Red, green and blue of "#rrggbb"; a channel that cannot be read is not a number. */
export function channelsOf(color: string): Rgb {
  const hex = color.replace('#', '');
  const channel = (at: number) => parseInt(hex.slice(at, at + 2), 16);
  return [channel(0), channel(2), channel(4)];
}

export const parseHex = (color: string): Rgb | null =>
  /^#?[\da-f]{6}$/i.test(color) ? channelsOf(color) : null;

/** As the eye sees it, from 0 to 255. */
export function brightness(color: string): number {
  const [red, green, blue] = channelsOf(color);
  return 0.299 * red + 0.587 * green + 0.114 * blue;
}

export const toHex = (channels: number[]) =>
  `#${channels.map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;

/** Moves a colour toward white: 0 keeps it, 1 is white. What is no colour gives white. */
export function mixWithWhite(color: string, fraction: number): string {
  const channels = parseHex(color);
  return channels ? toHex(channels.map((channel) => channel + (255 - channel) * fraction)) : WHITE;
}

/** A brighter, more saturated version of a colour. What is no colour comes back unchanged. */
export function boostSaturation(color: string, amount = 0.45): string {
  const channels = parseHex(color);
  if (!channels) return color;
  const { hue, saturation, lightness } = toHsl(channels);
  const isGrey = saturation < 0.08;
  const base = isGrey ? GREY_SATURATION : saturation;
  return toHex(
    fromHsl(
      isGrey ? GREY_HUE : hue,
      Math.min(1, base + (1 - base) * clamp(amount, 0, 1)),
      clamp(lightness, 0.58, 0.78),
    ),
  );
}

export function toHsl([red, green, blue]: Rgb) {
  const [r, g, b] = [red / 255, green / 255, blue / 255];
  const highest = Math.max(r, g, b);
  const spread = highest - Math.min(r, g, b);
  const lightness = highest - spread / 2;
  if (spread === 0) return { hue: 0, saturation: 0, lightness };
  const sector =
    highest === r
      ? (g - b) / spread + (g < b ? 6 : 0)
      : highest === g
        ? (b - r) / spread + 2
        : (r - g) / spread + 4;
  return { hue: sector / 6, saturation: spread / (1 - Math.abs(2 * lightness - 1)), lightness };
}

export function fromHsl(hue: number, saturation: number, lightness: number): number[] {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  return [0, 8, 4].map((offset) => {
    const position = (offset + hue * 12) % 12;
    return 255 * (lightness - reach * Math.max(-1, Math.min(position - 3, 9 - position, 1)));
  });
}
