import { mergeFiltersWithDefaults } from '@korvanta/utils/deals/filterState';

import { keyboardOverlap } from './keyboardOverlap';
import { createPanelActions, type PanelActions } from './panelActions';

test.each([
  ['well above', 100, 0],
  ['just clear of', 328, 0],
  ['behind the footer over', 400, 72],
  ['behind', 600, 272],
])('a field %s the keyboard', (_, top, overlap) =>
  expect(keyboardOverlap({ top, height: 44 }, 500, 80)).toBe(overlap),
);

test.each<[(actions: PanelActions) => void, unknown[] | undefined, object]>([
  [
    (on) => on.setPriceRange(25, 100),
    ['price_range', { min: 25, max: 100 }, [0, 999]],
    { priceRange: [25, 100] },
  ],
  [(on) => on.toggleCategory('Tech'), ['category', 'Tech', 'removed'], { categories: [] }],
  [(on) => on.toggleCategory('Books'), ['category', 'Books', 'added'], { categories: ['Tech', 'Books'] }],
  [
    (on) => on.toggleOffer('hasCoupon'),
    ['special_offer', 'hasCoupon', 'disabled'],
    { specialOffers: { hasCoupon: false, hasPromoCode: true } },
  ],
  [(on) => on.setEndDate(3), ['expired_at', 3, 0], { expiredAt: 3 }],
  [(on) => on.setSizes(['M']), undefined, { preferredSizes: ['M'] }],
])('control %# reports and writes its change', (touch, event, change) => {
  const links = { setValues: jest.fn(), reportChange: jest.fn(), reportSort: jest.fn() };
  touch(
    createPanelActions({ ...links, getValues: () => mergeFiltersWithDefaults({ categories: ['Tech'] }) }),
  );
  expect(links.reportChange.mock.calls[0]).toEqual(event);
  expect(links.setValues.mock.calls).toMatchObject([[change]]);
});
