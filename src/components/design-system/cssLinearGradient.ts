import type { ColorValue } from 'react-native';

/** A point in fractions of the view's box. */
export type GradientPoint = { x: number; y: number } | readonly [x: number, y: number];

type Size = { width: number; height: number };

const TOP_CENTER = { x: 0.5, y: 0 };
const BOTTOM_CENTER = { x: 0.5, y: 1 };

const toXY = (point: GradientPoint) => ('x' in point ? point : { x: point[0], y: point[1] });

/** Three decimals at most, no trailing zeros, no negative zero. */
const short = (value: number) => String(Number(value.toFixed(3)) + 0);

/** A gradient along an axis looks the same in a box of any size. */
export function runsAlongAxis(start?: GradientPoint | null, end?: GradientPoint | null): boolean {
  const from = toXY(start ?? TOP_CENTER);
  const to = toXY(end ?? BOTTOM_CENTER);
  return from.x === to.x || from.y === to.y;
}

/**
 * The gradient view's description as a CSS linear gradient, or null when it has none. CSS knows only an
 * angle and a line that it chooses itself, so the stops are moved to where start and end lie on that line.
 * `size` (of the box, in pixels) is needed unless the gradient runs along an axis.
 */
export function buildCssLinearGradient(
  colors: readonly ColorValue[],
  locations?: readonly number[] | null,
  start?: GradientPoint | null,
  end?: GradientPoint | null,
  size?: Size | null,
): string | null {
  if (colors.some((color) => typeof color !== 'string')) return null;
  if (locations && locations.length !== colors.length) return null;
  const box = runsAlongAxis(start, end) ? { width: 1, height: 1 } : size;
  if (!box) return null;

  const from = toXY(start ?? TOP_CENTER);
  const to = toXY(end ?? BOTTOM_CENTER);
  const dx = (to.x - from.x) * box.width;
  const dy = (to.y - from.y) * box.height;
  const length = Math.hypot(dx, dy);
  if (length === 0) return null;

  const ux = dx / length;
  const uy = dy / length;
  const cssLength = Math.abs(box.width * ux) + Math.abs(box.height * uy);
  const startOffset = (from.x - 0.5) * box.width * ux + (from.y - 0.5) * box.height * uy;
  const stops = colors.map((color, index) => {
    const location = locations?.[index] ?? (colors.length === 1 ? 0 : index / (colors.length - 1));
    const position = (startOffset + location * length) / cssLength + 0.5;
    return `${String(color)} ${short(position * 100)}%`;
  });
  const angle = (Math.atan2(dx, -dy) * 180) / Math.PI;
  return `linear-gradient(${short(angle)}deg, ${stops.join(', ')})`;
}
