/*
 * Checks gradients in their three forms: CSS text, the stored angle with stops in percent, and the
 * start and end points of a gradient view. Texts are read and written back, so implied angles and
 * positions show up in the result. The last table goes from points back to a CSS angle.
 */
import { buildCssLinearGradient } from './cssLinearGradient';
import {
  expoGradientFromJSON,
  linearGradientFromColors,
  parseLinearGradient,
  stringifyLinearGradient,
  type LinearGradientSpec,
} from './gradients';

const positions = (spec: LinearGradientSpec) => spec.stops.map((stop) => stop.position);

// Commas within `rgba()` must not split a stop. Missing positions follow from the index, so the
// second of three colours gets 50%, and an angle without a number falls back to 180.
test.each([
  ['linear-gradient(red, blue)', 'linear-gradient(180deg, red 0%, blue 100%)'],
  [
    'linear-gradient(45deg, rgba(0, 0, 0, 0.5) 10%, #fff)',
    'linear-gradient(45deg, rgba(0, 0, 0, 0.5) 10%, #fff 100%)',
  ],
  [
    'linear-gradient(90deg, red -5.5%, green, blue)',
    'linear-gradient(90deg, red -5.5%, green 50%, blue 100%)',
  ],
  ['linear-gradient(#123456)', 'linear-gradient(180deg, #123456 0%, #123456 100%)'],
  ['linear-gradient(deg, red, blue)', 'linear-gradient(180deg, red 0%, blue 100%)'],
])('%s is read as %s', (text, explicit) => {
  expect(stringifyLinearGradient(parseLinearGradient(text))).toBe(explicit);
});

test('another kind of gradient cannot be read, and no gradient is written as no text', () => {
  expect(() => parseLinearGradient('radial-gradient(red, blue)')).toThrow('Not a linear-gradient');
  expect(stringifyLinearGradient(undefined)).toBe('');
  expect(stringifyLinearGradient({ type: 'linear', angle: 90, stops: [] })).toBe('');
});

// Positions are rounded: four colours fall at 33.3 and 66.7, hence 33 and 67, and with nine the
// second moves from 12.5 to 13.
test.each([
  ['#111111', [0, 100]],
  [
    ['a', 'b', 'c', 'd'],
    [0, 33, 67, 100],
  ],
  [[...'abcdefghi'], [0, 13, 25, 38, 50, 63, 75, 88, 100]],
  [[], []],
])('%j is spread over %j', (colors, expected) => {
  expect(positions(linearGradientFromColors(colors))).toEqual(expected);
});

// At 135 degrees each end lies 0.3536 from the centre on both axes, hence 0.1464 and 0.8536. The
// stops at -10 and 130 are there to be clamped to 0 and 1.
test.each([
  [0, 0.5, 1, 0.5, 0],
  [90, 0, 0.5, 1, 0.5],
  [135, 0.1464, 0.1464, 0.8536, 0.8536],
  [270, 1, 0.5, 0, 0.5],
])('%d degrees run from (%d, %d) to (%d, %d)', (angle, startX, startY, endX, endY) => {
  const { start, end, locations } = expoGradientFromJSON({
    type: 'linear',
    angle,
    stops: [
      { color: 'red', position: -10 },
      { color: 'blue', position: 130 },
    ],
  });
  expect([start.x, start.y, end.x, end.y].map((value) => Number(value.toFixed(4)))).toEqual([
    startX,
    startY,
    endX,
    endY,
  ]);
  expect(locations).toEqual([0, 1]);
});

const INK = ['#000000', '#FFFFFF'];

// The arguments are colours, locations, start, end and size. In a box of 200 by 100 the diagonal
// runs at 116.565 degrees, not 135. A line that covers only two thirds of the CSS gradient line
// has its stops moved in to 16.667% and 83.333%. Null is expected for a diagonal without a size,
// equal points, three locations for two colours, or a colour that is not text.
test.each<[string | null, Parameters<typeof buildCssLinearGradient>]>([
  ['linear-gradient(180deg, #000000 0%, #FFFFFF 100%)', [INK]],
  [
    'linear-gradient(116.565deg, #000000 0%, #FFFFFF 100%)',
    [INK, null, [0, 0], [1, 1], { width: 200, height: 100 }],
  ],
  [
    'linear-gradient(135deg, #000000 16.667%, #FFFFFF 83.333%)',
    [INK, null, { x: 0.25, y: 0 }, { x: 0.75, y: 1 }, { width: 200, height: 100 }],
  ],
  ['linear-gradient(0deg, #000000 20%, #FFFFFF 80%)', [INK, [0.2, 0.8], [0.5, 1], [0.5, 0]]],
  [
    'linear-gradient(-135deg, #000000 0%, #FFFFFF 100%)',
    [INK, null, [1, 0], [0, 1], { width: 100, height: 100 }],
  ],
  ['linear-gradient(180deg, red 0%)', [['red']]],
  [null, [INK, null, [0, 0], [1, 1]]],
  [null, [INK, null, [0.5, 0.5], [0.5, 0.5]]],
  [null, [INK, [0, 0.5, 1]]],
  [null, [[1 as unknown as string, 'red']]],
])('%s in CSS', (css, description) => {
  expect(buildCssLinearGradient(...description)).toBe(css);
});
