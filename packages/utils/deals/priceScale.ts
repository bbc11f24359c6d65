import { NO_MAXIMUM_PRICE } from './filterState';

/** The price slider's positions are the whole numbers from 0 to this. */
export const PRICE_SLIDER_MAX = 1000;
export const PRICE_VALUE_MAX = NO_MAXIMUM_PRICE;

const DEFAULT_SCALE = { maximum: PRICE_VALUE_MAX, step: 5 };
const SCALES = new Map([
  ['JPY', { maximum: 150_000, step: 100 }],
  ['SAR', { maximum: 4000, step: 10 }],
]);

const scaleOf = (currency = '') => SCALES.get(currency) ?? DEFAULT_SCALE;

export const priceValueMax = (currency?: string): number => scaleOf(currency).maximum;

/** An upper bound as an amount, also where it stands for "no maximum". */
export const priceMaxBound = (maxPrice: number, currency?: string): number =>
  maxPrice === NO_MAXIMUM_PRICE ? priceValueMax(currency) : maxPrice;

/** Along a cubic curve: low prices, where most choices lie, get most of the way. */
export function sliderToPrice(position: number, currency?: string): number {
  const { maximum, step } = scaleOf(currency);
  const price = Math.round(maximum * (position / PRICE_SLIDER_MAX) ** 3);
  return Math.min(Math.round(price / step) * step, maximum);
}

/** The range between two positions. Its upper end stays a step above the lower, as far as the scale goes. */
export function sliderToPriceRange(low: number, high: number): [number, number] {
  const minimum = sliderToPrice(low);
  const maximum = Math.max(sliderToPrice(high), minimum + DEFAULT_SCALE.step);
  return [minimum, Math.min(maximum, PRICE_VALUE_MAX)];
}

export const priceToSlider = (price: number, currency?: string): number =>
  Math.round(Math.cbrt(price / priceValueMax(currency)) * PRICE_SLIDER_MAX);
