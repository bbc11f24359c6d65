/* Between a slider's values and places on its track, in points from the left end. All of it runs on the UI thread. */

export const THUMB_SIZE = 30;
/** The track's inset at both ends, and the least room between two thumbs. */
export const HALF_THUMB = THUMB_SIZE / 2;

export interface SliderScale {
  min: number;
  max: number;
  step: number;
}

export type Thumb = 'low' | 'high';

/** A slider with one thumb has no `low`. */
export interface Places {
  low?: number;
  high: number;
}

function within(value: number, least: number, most: number): number {
  'worklet';
  return Math.max(least, Math.min(value, most));
}

/** A value beyond the scale lies beyond the track. */
export function calcPos(value: number, { min, max }: SliderScale, width: number): number {
  'worklet';
  return ((value - min) / (max - min)) * width;
}

export function posToValue(place: number, { min, max, step }: SliderScale, width: number): number {
  'worklet';
  return within(Math.round(((place / width) * (max - min) + min) / step) * step, min, max);
}

/** The thumb that a touch at `x`, from the control's left edge, takes along. */
export function nearerThumb(x: number, { low, high }: Places, width: number): Thumb {
  'worklet';
  if (low === undefined) return 'high';
  const place = within(x - HALF_THUMB, 0, width);
  const lead = Math.abs(place - high) - Math.abs(place - low);
  return lead > 0 || (lead === 0 && place <= low) ? 'low' : 'high';
}

/** As near to the touch as the track and the other thumb allow. */
export function placeOfThumb(thumb: Thumb, x: number, { low, high }: Places, width: number): number {
  'worklet';
  const place = within(x - HALF_THUMB, 0, width);
  if (low === undefined) return place;
  return within(
    thumb === 'low' ? Math.min(place, high - HALF_THUMB) : Math.max(place, low + HALF_THUMB),
    0,
    width,
  );
}

/** Down or up without a finger: by so many steps, by infinitely many to the end. */
export type Way = number;

const PRICE_STOPS = [0, 5, 10, 15, 20, 25, 30, 40, 50, 75, 100, 150, 200, 300, 500, 750];

/**
 * The round price so many steps on, up to `maximum`, within what the other thumb allows. At either end the
 * price stays.
 */
export function steppedPrice(
  price: number,
  way: Way,
  maximum: number,
  [above, below]: [number, number],
): number {
  const stops = [...PRICE_STOPS, maximum].filter((stop) => above < stop && stop < below);
  const beyond = stops.filter((stop) => (stop - price) * way > 0);
  const steps = Math.min(Math.abs(way), beyond.length);
  return beyond.at(way > 0 ? steps - 1 : -steps) ?? price;
}
