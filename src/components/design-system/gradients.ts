type GradientStop = { color: string; position: number };

/** A gradient as collections carry it: a CSS angle in degrees and stops in percent. */
export type LinearGradientSpec = { type: 'linear'; angle: number; stops: GradientStop[] };

/** A gradient as the gradient view draws it: fractions, in the view's own box. */
export type GradientDrawing = {
  colors: string[];
  locations: number[];
  start: { x: number; y: number };
  end: { x: number; y: number };
};

const clampToUnit = (value: number) => Math.min(1, Math.max(0, value));

/** Evenly spread over 0 to 100, in whole percent. */
const evenPosition = (index: number, count: number) => Math.round((index / (count - 1)) * 100);

/** A single colour fills the whole gradient. */
const solidStops = (color: string): GradientStop[] => [0, 100].map((position) => ({ color, position }));

/** Reads a CSS linear gradient; throws for any other text. Without an angle it runs from top to bottom. */
export function parseLinearGradient(text: string): LinearGradientSpec {
  if (!text.startsWith('linear-gradient')) throw new Error('Not a linear-gradient');
  const pieces = text
    .replace(/^linear-gradient\(/, '')
    .replace(/\)$/, '')
    .split(/,(?![^(]*\))/)
    .map((piece) => piece.trim());

  const angle = pieces[0]?.endsWith('deg') ? parseFloat(pieces[0]) : undefined;
  const stopTexts = angle === undefined ? pieces : pieces.slice(1);
  return {
    type: 'linear',
    angle: angle === undefined || Number.isNaN(angle) ? 180 : angle,
    stops: readStops(stopTexts),
  };
}

function readStops(texts: string[]): GradientStop[] {
  const stops = texts.map((text) => {
    const match = /^(.*?)\s+(-?\d+(?:\.\d+)?)%$/.exec(text);
    return match ? { color: match[1]!, position: Number(match[2]) } : { color: text, position: undefined };
  });
  const [only] = stops;
  if (only && stops.length === 1) return solidStops(only.color);
  return stops.map(({ color, position }, index) => ({
    color,
    position: position ?? evenPosition(index, stops.length),
  }));
}

/** Writes a gradient as CSS; empty when there is nothing to draw. */
export function stringifyLinearGradient(spec: LinearGradientSpec | null | undefined): string {
  if (spec?.type !== 'linear' || !spec.stops?.length) return '';
  const stops = spec.stops.map(({ color, position }) => `${color} ${position}%`);
  return `linear-gradient(${spec.angle}deg, ${stops.join(', ')})`;
}

/** What the gradient view needs. The line is a diameter of the circle within the box, not its diagonal. */
export function expoGradientFromJSON(spec: LinearGradientSpec): GradientDrawing {
  const radians = ((spec.angle - 90) * Math.PI) / 180;
  const x = Math.cos(radians) / 2;
  const y = Math.sin(radians) / 2;
  return {
    colors: spec.stops.map((stop) => stop.color),
    locations: spec.stops.map((stop) => clampToUnit(stop.position / 100)),
    start: { x: clampToUnit(0.5 - x), y: clampToUnit(0.5 - y) },
    end: { x: clampToUnit(0.5 + x), y: clampToUnit(0.5 + y) },
  };
}

/** The colours from left to right, evenly spread. */
export function linearGradientFromColors(colors: string | readonly string[]): LinearGradientSpec {
  const list = typeof colors === 'string' ? [colors] : colors;
  const stops =
    list.length === 1
      ? solidStops(list[0]!)
      : list.map((color, index) => ({ color, position: evenPosition(index, list.length) }));
  return { type: 'linear', angle: 90, stops };
}
