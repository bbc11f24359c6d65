import {
  buildSubcategoryFavoriteSlug,
  getCategoryAisleHref,
  getCategoryRootHref,
  parseSubcategoryFavoriteSlug,
} from './categoryRoutes';

test('only the six landings have routes', () => {
  expect(getCategoryAisleHref('tech', 'audio', '')).toEqual({
    pathname: '/tech/[aisleSlug]',
    params: { aisleSlug: 'audio' },
  });
  expect(['fashion', '', 'constructor'].map((slug) => getCategoryRootHref(slug))).toEqual([null, null, null]);
});

test.each([
  [buildSubcategoryFavoriteSlug('beauty', 'skin-care', 'A::B'), ['beauty', 'skin-care', 'A::B']],
  ['pet-supplies::Cat Food', ['household', 'pet-supplies', 'Cat Food']],
  ['', ['household', '', '']],
])('the favourite "%s"', (slug, pieces) =>
  expect(Object.values(parseSubcategoryFavoriteSlug(slug))).toEqual(pieces),
);
