import {
  COLLECTION_COLOR_SWATCHES,
  createCollectionAppearance,
  getCollectionBrowseGradient,
  getCollectionRadialBackground,
  getCollectionRadialGradient,
  getSeasonalDealBackground,
  getSeasonalHeadingScrim,
} from './collectionAppearance';

test('each swatch has its highlight, and a veil under which white can be read', () => {
  const looks = COLLECTION_COLOR_SWATCHES.map(({ color }) => {
    const gradient = getCollectionBrowseGradient({ color });
    return `${gradient.highlight} ${getSeasonalHeadingScrim(gradient)}`;
  });
  expect(looks.join(', ')).toBe(
    '#F799BA 0.205, #FA8D7D 0.16, #F79858 0.179, #99DB57 0.283, #2BF083 0.314, #30F2D3 0.334, ' +
      '#8BCFED 0.273, #ADBBEE 0.238, #BA9CEA 0.154, #EC95D9 0.191, #D18C7B 0.085, #8FB3C3 0.171',
  );
});

test.each([
  ['#000', ['#000000', '#404040']],
  ['#808080', ['#808080', '#C0C0C0']],
  ['#fff', ['#FFFFFF', '#FFFFFF']],
  ['red', ['#DB651C', '#FA8D7D']],
])('the appearance of %s', (color, pair) =>
  expect(createCollectionAppearance(color).linearGradient).toEqual(pair),
);

test('a light glow is toned down for browsing only', () => {
  const metadata = { gradientStyle: 'radial', linearGradient: ['#FFD54F', '#FFF59D'] };
  expect(getCollectionBrowseGradient(metadata)).toMatchObject({ base: '#FFCB26', highlight: '#FFF174' });
  expect(getCollectionRadialBackground(metadata)).toContain('#FFF59D 0%, #FFD54F 100%');
  expect(
    getCollectionRadialGradient({ ...metadata, linearGradientConfig: { stops: [{ color: 'red' }] } }),
  ).toBeUndefined();
});

test('the veil lies over the glow', () => {
  expect(getSeasonalDealBackground({})).toBe(
    'linear-gradient(180deg, rgba(0, 0, 0, 0.16) 0%, rgba(0, 0, 0, 0.16) 25%, rgba(0, 0, 0, 0.12) 50%, ' +
      'rgba(0, 0, 0, 0.04) 75%, rgba(0, 0, 0, 0) 100%), ' +
      'radial-gradient(ellipse 80.35% 57.68% at 82.55% 37.36%, #FA8D7D 0%, #DB651C 100%)',
  );
});
