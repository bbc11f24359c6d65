import { paletteOf } from './readImageColors.web';

const RED = [220, 20, 30, 255];
const PALE_BLUE = [130, 140, 160, 255];
const WHITE = [255, 255, 255, 255];
const NOTHING = [0, 0, 0, 0];

test.each([
  ['a red thing on white', [WHITE, WHITE, WHITE, RED, RED, PALE_BLUE], '#ffffff', '#dc141e', '#828ca0'],
  ['a cut-out', [NOTHING, NOTHING, PALE_BLUE], '#828ca0', '#FFFFFF', '#828ca0'],
  ['an empty picture', [NOTHING], '#FFFFFF', '#FFFFFF', '#FFFFFF'],
])('the colours of %s', (_, pixels, dominant, vibrant, muted) =>
  expect(paletteOf(pixels.flat())).toEqual({ platform: 'web', dominant, vibrant, muted }),
);
