import {
  CATEGORY_AISLE_ICONS,
  getCategoryAisleIcon,
  getSubcategoryIcon,
  SUBCATEGORY_ICONS,
} from './categoryArtwork';

test('every subcategory has a picture of its own', () => {
  const addresses = Object.values(SUBCATEGORY_ICONS);
  expect(new Set(addresses).size).toBe(412);
  expect(
    addresses.filter((address) => !/\/[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}\/public$/.test(address)),
  ).toEqual([]);
});

test('aisles share pictures only where they show the same', () => {
  expect(getCategoryAisleIcon('beauty', 'makeup')).toBe(getSubcategoryIcon('makeup'));
  expect(getCategoryAisleIcon('tech', 'camera-photo-and-video')).toBe(
    CATEGORY_AISLE_ICONS.tech?.['camera-and-photo'],
  );
  expect(getCategoryAisleIcon('snacks', 'deli-and-prepared-foods')).toBeDefined();
  expect(getSubcategoryIcon('accessories', 'camera-and-photo')).not.toBe(getSubcategoryIcon('accessories'));
  expect(getSubcategoryIcon('accessories', 'puzzles')).toBe(getSubcategoryIcon('accessories'));
  expect([getSubcategoryIcon('constructor'), getCategoryAisleIcon('constructor', 'name')]).toEqual([
    undefined,
    undefined,
  ]);
});
