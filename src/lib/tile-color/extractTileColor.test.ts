import { readImageColors, type ImagePalette } from '@/lib/platform/readImageColors';
import { appPreferencesMmkv } from '@/lib/storage';
import { CF_IMAGES_BASE } from '@korvanta/constants';

import { extractTileColor, extractVibrantTileColor } from './extractTileColor';
import { colorSampleUri, pickRepresentativeColor, pickVibrantColor } from './palette';

jest.mock('@/lib/platform/readImageColors', () => ({ readImageColors: jest.fn() }));
const readColors = jest.mocked(readImageColors);

const KEY = 'image-colors:v1';
const PALETTE: ImagePalette = { platform: 'android', dominant: '#AA0000', vibrant: '#FF0000' };
const stored = () => JSON.parse(appPreferencesMmkv.getString(KEY) ?? 'null');

beforeEach(() => {
  appPreferencesMmkv.remove(KEY);
  readColors.mockReset().mockResolvedValue(PALETTE);
});

test('an image is read once, for all tiles and for the next run', async () => {
  const [one, other] = await Promise.all([extractTileColor('a.png'), extractTileColor('a.png')]);
  await extractVibrantTileColor('a.png');
  expect([one, other, await extractTileColor('a.png')]).toEqual(['#AA0000', '#AA0000', '#AA0000']);
  expect(readColors.mock.calls.map(([, key]) => key)).toEqual(['a.png:representative', 'a.png:vibrant']);
  expect(Object.keys(stored()).sort()).toEqual(['representative:a.png', 'vibrant:a.png']);
});

test('an image that cannot be read gives nothing, and is tried again', async () => {
  readColors.mockRejectedValueOnce(new Error('404'));
  expect(await extractTileColor('broken.png')).toBeNull();
  expect(stored()).toBeNull();
  expect(await extractTileColor('broken.png')).toBe('#AA0000');
  expect(await extractTileColor('')).toBeNull();
});

test('the 49th colour replaces the one unused for longest; damaged entries go', async () => {
  const old = Array.from({ length: 48 }, (_, at) => [
    `representative:${at}`,
    { color: '#000000', usedAt: at + 1 },
  ]);
  appPreferencesMmkv.set(KEY, JSON.stringify({ ...Object.fromEntries(old), damaged: { color: 1 } }));
  await extractTileColor('new.png');
  const keys = Object.keys(stored());
  expect(keys).toHaveLength(48);
  expect(keys).toContain('representative:new.png');
  expect(keys).not.toContain('representative:0');
  expect(keys).not.toContain('damaged');
});

test.each([
  [
    'the first usable field',
    { platform: 'android', dominant: 'red', vibrant: '#00ff00' },
    '#00ff00',
    '#00ff00',
  ],
  ['the fields of iOS', { platform: 'ios', background: '#111111', primary: '222222' }, '#111111', '#222222'],
  ['none', { platform: 'web', dominant: '#fff' }, null, null],
] as const)('a palette gives %s', (_, palette, representative, vibrant) => {
  expect(pickRepresentativeColor(palette)).toBe(representative);
  expect(pickVibrantColor(palette)).toBe(vibrant);
});

test.each([
  [`${CF_IMAGES_BASE}/some-image/public`, `${CF_IMAGES_BASE}/some-image/w=64`],
  [`${CF_IMAGES_BASE}/some-image/public?v=2`, `${CF_IMAGES_BASE}/some-image/public?v=2`],
  ['https://other.test/account/image/public', 'https://other.test/account/image/public'],
])('%s is sampled as %s', (address, sample) => expect(colorSampleUri(address)).toBe(sample));
