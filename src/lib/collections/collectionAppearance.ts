import { channelsOf, fromHsl, type Rgb, toHex, toHsl } from '@/lib/colorMath';
import type { CollectionMetadata } from '@korvanta/api';

export const COLLECTION_COLOR_SWATCHES = [
  { name: 'red', color: '#DC3545' },
  { name: 'orange', color: '#DB651C' },
  { name: 'amber', color: '#B78019' },
  { name: 'green', color: '#43852D' },
  { name: 'emerald', color: '#168664' },
  { name: 'teal', color: '#16818C' },
  { name: 'blue', color: '#3474C5' },
  { name: 'indigo', color: '#5754C7' },
  { name: 'purple', color: '#9445C2' },
  { name: 'pink', color: '#C63C85' },
  { name: 'brown', color: '#896344' },
  { name: 'slate', color: '#596779' },
] as const;

export const DEFAULT_COLLECTION_COLOR = COLLECTION_COLOR_SWATCHES[1].color;

/** Centre and radii of the glow, in percent of the painted box. */
export const COLLECTION_GLOW = { cx: 82.55, cy: 37.36, rx: 80.35, ry: 57.68 };

type GlowColors = { base: string; highlight: string };
export type RadialGradientSpec = typeof COLLECTION_GLOW & GlowColors;

type MaybeMetadata = CollectionMetadata | null | undefined;

const LIGHT_ABOVE = 0.45;
const TONE_DOWN_BY = 0.08;
const HEADING_CONTRAST = 3.2;
const SCRIM_BISECTIONS = 12;
const OVERLAY_SHARES = [1, 1, 0.75, 0.25, 0];
const OVERLAY_LOCATIONS = [0, 0.25, 0.5, 0.75, 1];

/** "#rgb" or "#rrggbb" as "#RRGGBB"; nothing for anything else. */
export function normalizeHex(color: unknown): string | undefined {
  if (typeof color !== 'string' || !/^#([\da-f]{3}){1,2}$/i.test(color)) return undefined;
  return (color.length === 4 ? color.replace(/\w/g, '$&$&') : color).toUpperCase();
}

const colorOf = (hue: number, saturation: number, lightness: number) =>
  toHex(fromHsl(hue, saturation, lightness)).toUpperCase();

/** Relative luminance, under a black veil of some opacity. */
function luminance(color: string, veil = 0): number {
  const [red, green, blue] = channelsOf(color).map((channel) => {
    const value = (channel / 255) * (1 - veil);
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  }) as Rgb;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function highlightOf(base: string): string {
  const { hue, saturation, lightness } = toHsl(channelsOf(base));
  return colorOf(
    (hue + 345 / 360) % 1,
    saturation && Math.min(1, saturation + 0.15),
    lightness > 0.57 ? lightness + (1 - lightness) / 2 : lightness + 0.25,
  );
}

function darker(color: string): string {
  const { hue, saturation, lightness } = toHsl(channelsOf(color));
  return colorOf(hue, saturation, Math.max(0, lightness - TONE_DOWN_BY));
}

const tone = (gradient: RadialGradientSpec): RadialGradientSpec =>
  luminance(gradient.base) > LIGHT_ABOVE
    ? { ...gradient, base: darker(gradient.base), highlight: darker(gradient.highlight) }
    : gradient;

export const getCollectionGradientColor = (metadata: MaybeMetadata): string =>
  normalizeHex(metadata?.linearGradientConfig?.stops?.[0]?.color) ??
  normalizeHex(metadata?.linearGradient?.[0]) ??
  normalizeHex(metadata?.seasonalLinearGradientConfig?.stops?.[0]?.color) ??
  normalizeHex(metadata?.color) ??
  DEFAULT_COLLECTION_COLOR;

/** All the colour metadata of a collection, made from one colour. */
export function createCollectionAppearance(color: string = DEFAULT_COLLECTION_COLOR) {
  const base = normalizeHex(color) ?? DEFAULT_COLLECTION_COLOR;
  const highlight = highlightOf(base);
  const stops = [
    { color: base, position: 0 },
    { color: highlight, position: 100 },
  ];
  const gradient = { type: 'linear' as const, angle: 90, stops };
  return {
    gradientStyle: 'radial',
    color: base,
    linearGradient: [base, highlight],
    linearGradientConfig: gradient,
    seasonalLinearGradientConfig: gradient,
  };
}

/** The glow of a collection that asks for one and names two valid colours. */
export function getCollectionRadialGradient(metadata: MaybeMetadata): RadialGradientSpec | undefined {
  if (metadata?.gradientStyle !== 'radial') return undefined;
  const stops = metadata.linearGradientConfig?.stops ?? metadata.seasonalLinearGradientConfig?.stops;
  const base = normalizeHex(stops?.[0]?.color ?? metadata.linearGradient?.[0] ?? metadata.color);
  const highlight = normalizeHex(stops?.at(-1)?.color ?? metadata.linearGradient?.[1]);
  return base && highlight ? { ...COLLECTION_GLOW, base, highlight } : undefined;
}

export const gradientToCSS = ({ cx, cy, rx, ry, base, highlight }: RadialGradientSpec): string =>
  `radial-gradient(ellipse ${rx}% ${ry}% at ${cx}% ${cy}%, ${highlight} 0%, ${base} 100%)`;

export function getCollectionRadialBackground(
  metadata: MaybeMetadata,
  { reduceLightness = false } = {},
): string | undefined {
  const gradient = getCollectionRadialGradient(metadata);
  return gradient && gradientToCSS(reduceLightness ? tone(gradient) : gradient);
}

/** The glow that every collection has, toned down where it is light. */
export function getCollectionBrowseGradient(metadata: MaybeMetadata): RadialGradientSpec {
  const base = getCollectionGradientColor(metadata);
  return tone(
    getCollectionRadialGradient(metadata) ?? { ...COLLECTION_GLOW, base, highlight: highlightOf(base) },
  );
}

export const getCollectionBrowseBackground = (metadata: MaybeMetadata): string =>
  gradientToCSS(getCollectionBrowseGradient(metadata));

/** The least opacity of a black veil under which a white heading can be read on both colours. */
export function getSeasonalHeadingScrim({ base, highlight }: GlowColors): number {
  const isReadable = (veil: number) =>
    1.05 / (Math.max(luminance(base, veil), luminance(highlight, veil)) + 0.05) >= HEADING_CONTRAST;
  if (isReadable(0)) return 0;
  let [low, high] = [0, 1];
  for (let step = 0; step < SCRIM_BISECTIONS; step++) {
    const middle = (low + high) / 2;
    if (isReadable(middle)) high = middle;
    else low = middle;
  }
  return Math.ceil(high * 1000) / 1000;
}

/** That veil as a gradient from top to bottom. */
export function getSeasonalHeadingOverlay(colors: GlowColors): { colors: string[]; locations: number[] } {
  const scrim = getSeasonalHeadingScrim(colors);
  return {
    colors: OVERLAY_SHARES.map((share) => `rgba(0, 0, 0, ${Number((scrim * share).toFixed(4))})`),
    locations: OVERLAY_LOCATIONS,
  };
}

export function getSeasonalDealBackground(metadata: MaybeMetadata): string {
  const gradient = getCollectionBrowseGradient(metadata);
  const { colors, locations } = getSeasonalHeadingOverlay(gradient);
  const stops = locations.map((location, index) => `${colors[index]} ${location * 100}%`);
  return `linear-gradient(180deg, ${stops.join(', ')}), ${gradientToCSS(gradient)}`;
}
