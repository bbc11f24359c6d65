/*
 * Checks the slider's curve both ways, at its rounding borders and in several currencies.
 */
import { priceMaxBound, priceToSlider, sliderToPrice, sliderToPriceRange } from './priceScale';

// Position 135 works out at 2.46, rounds to 2 and then down to 0; 136 gives 2.51, so 3, and then
// 5.
test.each([
  [135, undefined, 0],
  [136, undefined, 5],
  [500, 'EUR', 125],
  [999, undefined, 995],
  [1000, undefined, 999],
  [70, 'JPY', 100],
  [1000, 'JPY', 150_000],
  [105, 'SAR', 10],
])('position %i in %s is the price %i', (position, currency, price) =>
  expect(sliderToPrice(position, currency)).toBe(price),
);

// Both 0 and 45 give price 0, so the upper end is lifted one step to 5.
test.each([
  [0, 45, [0, 5]],
  [136, 181, [5, 10]],
  [999, 1000, [995, 999]],
])('between the positions %i and %i lie the prices %j', (low, high, range) =>
  expect(sliderToPriceRange(low, high)).toEqual(range),
);

test('every price of the scale survives the way to its position and back', () => {
  const prices = [...Array.from({ length: 200 }, (_, step) => step * 5), 999];
  expect(prices.map((price) => sliderToPrice(priceToSlider(price)))).toEqual(prices);
});

test.each([
  [999, 'JPY', 150_000],
  [500, 'JPY', 500],
  [999, undefined, 999],
])('the bound %i in %s is %i', (bound, currency, amount) =>
  expect(priceMaxBound(bound, currency)).toBe(amount),
);
