import { householdScope } from '@/components/household/householdScope';
import { categoryLandingConfigs } from '@/constants/categoryLandings';
import { getCollectionSurfaceBackgroundColor } from '@/lib/collections/collectionPresentation';

import { aisleListParams } from './aisle/aisleLinks';
import { getCategoryAisleLayout } from './aisleLayout';
import { getAmbientCollection } from './ambientColor';
import { getSubcategoryFilters } from './categoryFilters';

const { tech, beauty } = categoryLandingConfigs;
const linked = (metadata: object) => JSON.stringify({ slug: 'linked', title: 'Linked', metadata });

test.each([
  ['its own', undefined, undefined, 'hot50_tech', '#4E54C8'],
  ['the first of two, decoded', ['%23FFEEAA', '#000000'], undefined, 'hot50_tech', '#FFEEAA'],
  ['one that cannot be decoded, as it is', '#abc%', '{"slug":', 'hot50_tech', '#abc%'],
  ["the link's, over its collection's", '#FFEEAA', linked({ color: '#112233' }), 'linked', '#FFEEAA'],
  ['a gradient, over all', '#FFEEAA', linked({ linearGradient: ['#112233'] }), 'linked', '#112233'],
])('the colour of a landing is %s', (_, color, collection, slug, expected) => {
  const ambient = getAmbientCollection(tech, color, collection);
  expect([ambient.slug, getCollectionSurfaceBackgroundColor(ambient)]).toEqual([slug, expected]);
});

test('a landing opened by a mere name gets the colour that the list knows', () => {
  const listed = { slug: 'linked', title: 'Listed', image: '', buttonLabel: '', badge: '' };
  const ambient = getAmbientCollection(tech, undefined, '{"slug":"linked","title":"Linked"}', {
    ...listed,
    metadata: { color: '#112233' },
  });
  expect(ambient).toMatchObject({ title: 'Linked', metadata: { color: '#112233' } });
});

describe('the list of a subcategory', () => {
  test('looks under every root, for each of its catalog names', () => {
    const params = { aisleSlug: 'home-audio', aisle: 'Home Audio', subcategory: 'Home Theater' };
    const { categoryPaths } = getSubcategoryFilters(tech, params);
    expect(categoryPaths).toHaveLength(6);
    expect(categoryPaths?.slice(0, 3)).toEqual([
      'Electronics/Home Audio/Home Theater',
      'Electronics/Home Audio/Amplifiers, Preamplifiers & Receivers',
      'Cell Phones & Accessories/Home Audio/Home Theater',
    ]);
  });

  test.each([
    [
      { aisle: 'Makeup', sort_by: 'newest' },
      { categoryPaths: ['Beauty & Personal Care/Makeup'], sortBy: 'newest' },
    ],
    [{ aisle: '', subcategory: 'Face' }, { categories: ['Beauty & Personal Care'] }],
  ])('widens without a subcategory or an aisle: %j', (params, filters) =>
    expect(getSubcategoryFilters(beauty, params)).toEqual(filters),
  );

  test.each([
    [{ aisleSlug: 'health-and-wellness', subcategory: 'Vision' }, ['Health & Household'], 1],
    [{ aisleSlug: 'cleaning-and-households' }, ['Health & Household'], 4],
    [{ aisleSlug: 'unknown' }, [], 0],
  ])("goes by the household's table: %j", (params, categories, chosen) => {
    const { filters } = householdScope(params);
    expect([filters.categories, filters.activeSubcategories?.length]).toEqual([categories, chosen]);
  });
});

test.each([
  ['tech', 'Home Audio', undefined, { aisle: 'Home Audio', title: 'A' }],
  ['tech', undefined, 'A', { aisle: '', subcategory: 'A' }],
  ['tech', 'Audio', 'B', { aisle: 'Audio', subcategory: 'B', title: 'A' }],
  ['household', 'Audio', undefined, { title: 'A' }],
])(
  'the heading "A" in an aisle of %s named %s, for %s, links to %j',
  (landingSlug, catalogName, subcategory, own) =>
    expect(
      aisleListParams({ landingSlug, aisleSlug: 'audio', catalogName, color: '#112233' }, 'A', subcategory),
    ).toEqual({
      aisleSlug: 'audio',
      sort_by: 'recommended',
      color: '#112233',
      ...own,
    }),
);

test.each([
  [390, 1, 93, 145],
  [430, 1.3, 104, 168],
  [60, NaN, 0, 52],
])('at %d points and text scale %d an aisle card is %d by %d', (width, scale, cardWidth, cardHeight) =>
  expect(getCategoryAisleLayout(width, scale)).toMatchObject({ cardWidth, cardHeight }),
);
