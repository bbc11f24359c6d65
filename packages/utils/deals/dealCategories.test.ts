import { COMMUNITY_CATEGORIES } from '@korvanta/constants/dealCategories';

import {
  completeCommunityCategories,
  mapAmazonCategoriesToUI,
  normalizeCommunityCategory,
  resolveDealCategoryId,
} from './dealCategories';

test.each([
  [' electronics ', 'tech'],
  ['Electronics > Headphones', 'tech'],
  ['Home and Kitchen', 'home_kitchen'],
  ['home_kitchen', 'home_kitchen'],
  ["Women's Fashion / Shoes", 'clothing_shoes_jewelry'],
  ['Clothing, Shoes & Jewelry | Women | Dresses', 'clothing_shoes_jewelry'],
  ['Dresses', null],
  ['  ', null],
])('the category of %p is %p', (text, id) => expect(resolveDealCategoryId(text)).toBe(id));

test('community categories', () => {
  expect(['Kitchen', ' OTHER', 'garden', ''].map(normalizeCommunityCategory)).toEqual([
    'home_kitchen',
    'other',
    null,
    null,
  ]);
  expect(completeCommunityCategories([])).toEqual(COMMUNITY_CATEGORIES);
  const completed = completeCommunityCategories(['Fashion', 'tech', 'fashion', 'unheard-of']);
  expect(completed.slice(0, 3)).toEqual(['clothing_shoes_jewelry', 'tech', 'home_kitchen']);
  expect(completed).toHaveLength(20);
});

test("Amazon's names for filters", () => {
  expect(mapAmazonCategoriesToUI(['Electronics', 'Headphones', 'toString'])).toEqual(['Tech']);
});
