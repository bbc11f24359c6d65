import { getFashionLevels, getFashionPreviewImages, resolveFashionBrowse } from './fashionRules';

const SHOES = 'Clothing, Shoes & Jewelry/Women/Shoes';
const resolve = (audience: string, aisle: string, path?: string) =>
  resolveFashionBrowse(audience, aisle, path, (key) => key.split('.')[1] ?? '');

test.each([
  ['its root', 'women', 'shoes', undefined, 'women shoes'],
  ['eight segments', 'women', 'shoes', `${SHOES}/a/b/c/d/Boots`, 'women Boots'],
  ['kids, without their label', 'kids', 'girls', '', 'girls'],
  ['nine segments', 'women', 'shoes', `${SHOES}/a/b/c/d/e/f`, undefined],
  ['a path that only begins alike', 'women', 'shoes', `${SHOES}laces`, undefined],
  ['an empty segment', 'women', 'shoes', `${SHOES}/`, undefined],
  ['a second path', 'women', 'shoes', `${SHOES}/a|Electronics`, undefined],
  ["another audience's aisle", 'men', 'handbags', undefined, undefined],
  ['an unknown audience', 'Women', 'shoes', undefined, undefined],
])('the title for %s', (_, audience, aisle, path, title) =>
  expect(resolve(audience, aisle, path)?.title).toBe(title),
);

test('each level knows its own path', () =>
  expect(getFashionLevels(resolve('women', 'shoes', `${SHOES}/Boots/Ankle`)!)).toEqual([
    { label: 'shoes', path: SHOES },
    { label: 'Boots', path: `${SHOES}/Boots` },
    { label: 'Ankle', path: `${SHOES}/Boots/Ankle` },
  ]));

test('a card takes a picture of each of its paths in turn, and passes over what is none', () => {
  const previews = { girls: ['g1', 'g2', 7], boys: ['b1'], baby: 'none' };
  expect(getFashionPreviewImages(previews, ['girls', 'boys', 'baby', 'pets'])).toEqual(['g1', 'b1', 'g2']);
  expect(getFashionPreviewImages(undefined, ['girls'])).toEqual([]);
});
