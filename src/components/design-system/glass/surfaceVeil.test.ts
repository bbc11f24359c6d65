/*
 * Checks how colour texts become channels and how a veil ends.
 */
import { surfaceChannels, surfaceVeil } from './surfaceVeil';

// Short digits double, so `a` becomes `aa`, 170; eight digits, names and `rgb()` give the default.
test.each([
  ['#abc', [170, 187, 204]],
  ['F7F8FA', [247, 248, 250]],
  ['#11223344', [244, 245, 247]],
  ['red', [244, 245, 247]],
  ['rgb(1, 2, 3)', [244, 245, 247]],
])('%s', (color, channels) => expect(surfaceChannels(color)).toEqual(channels));

test('the veil ends transparent in its own colour', () => {
  const { colors, locations } = surfaceVeil('#000', 'pinned');
  expect(colors.at(-1)).toBe('rgba(0, 0, 0, 0)');
  expect(colors).toHaveLength(locations.length);
});
