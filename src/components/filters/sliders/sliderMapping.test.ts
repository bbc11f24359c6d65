import {
  calcPos,
  nearerThumb,
  type Places,
  placeOfThumb,
  posToValue,
  steppedPrice,
  type Way,
} from './sliderMapping';

const PERCENT = { min: 0, max: 80, step: 5 };

test.each([
  [90, 25],
  [88, 20],
  [10, 5],
  [360, 80],
])('%i points of 320 are %i percent', (place, value) => expect(posToValue(place, PERCENT, 320)).toBe(value));

test('values between the steps and beyond the end are placed as they are', () =>
  expect([12, 90].map((value) => calcPos(value, PERCENT, 320))).toEqual([48, 360]));

test.each<[string, number, Places, string, number]>([
  ['midway', 165, { low: 100, high: 200 }, 'high', 150],
  ['left of two on one spot', 110, { low: 100, high: 100 }, 'low', 85],
  ['right of two on one spot', 120, { low: 100, high: 100 }, 'high', 115],
  ['before the track', 2, { low: 100, high: 200 }, 'low', 0],
  ['beyond the track', 400, { low: 100, high: 200 }, 'high', 300],
  ['at the start, with one thumb', 15, { high: 200 }, 'high', 0],
])('a touch %s', (_, x, places, thumb, place) => {
  const taken = nearerThumb(x, places, 300);
  expect([taken, placeOfThumb(taken, x, places, 300)]).toEqual([thumb, place]);
});

const FREE = [-Infinity, Infinity];
test.each([
  [0, -1, FREE, 0],
  [0, 1, FREE, 5],
  [125, -1, FREE, 100],
  [125, -4, FREE, 40],
  [25, 4, FREE, 75],
  [750, 1, FREE, 999],
  [999, 1, FREE, 999],
  [25, Infinity, FREE, 999],
  [25, Infinity, [-Infinity, 150], 100],
  [125, -Infinity, [25, Infinity], 30],
  [0, -Infinity, FREE, 0],
] as [number, Way, [number, number], number][])('from %i by %f within %j to %i', (price, way, free, next) =>
  expect(steppedPrice(price, way, 999, free)).toBe(next),
);
