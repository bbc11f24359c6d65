import { brandGradientStops, isColorDark, shadeHex } from './colors';

test.each<[string, number | undefined, boolean]>([
  ['#000000', undefined, true],
  ['#FFFFFF', undefined, false],
  ['#808080', undefined, false],
  ['#808080', 0.65, true],
  ['#000', undefined, false],
])('%s with the threshold %s: dark is %s', (color, threshold, dark) => {
  expect(isColorDark(color, threshold)).toBe(dark);
});

test.each([
  ['#FF8000', 0.5, 'rgb(128, 64, 0)'],
  ['#FF8000', 3, 'rgb(255, 255, 0)'],
  ['#fff', 0.5, '#fff'],
  ['orange', 0.5, 'orange'],
])('%s shaded by %d is %s', (color, factor, shaded) => {
  expect(shadeHex(color, factor)).toBe(shaded);
});

test('a brand colour is deepened more when it is dark, or said to be', () => {
  expect(brandGradientStops('#000064')).toEqual(['#000064', 'rgb(0, 0, 72)']);
  expect(brandGradientStops('#000064', { isDark: false })).toEqual(['#000064', 'rgb(0, 0, 88)']);
  expect(brandGradientStops('#FFFF64')).toEqual(['#FFFF64', 'rgb(224, 224, 88)']);
});
