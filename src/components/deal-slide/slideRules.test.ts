import { transformBackendDealToProductDeal } from '@korvanta/utils/deals/catalogDeal';
import type { ConditionOffer, ProductDeal } from '@korvanta/utils/deals/productDeal';

import { placePopover } from './action/popoverPlacement';
import { priceSizes } from './body/priceSizes';
import { formatSoldCount, pricesOf } from './body/slideFacts';
import { canOpenOffer, getOtherBuyingOptions } from './offers/conditionOffers';
import { createTapGuard } from './pictures/tapGuard';

jest.useFakeTimers();

test('sold counts are never rounded up', () => {
  expect([999, 1000, 1050, 1999, NaN].map(formatSoldCount)).toEqual(['999', '1k', '1k', '1.9k', '0']);
});

test('the deal page says nothing of a price that the backend did not send, and shows none below 0', () => {
  const pricesFor = (sent: object) =>
    pricesOf(transformBackendDealToProductDeal({ asin: 'B0', list_price: 100, ...sent }));
  expect(pricesFor({})).toEqual({ price: undefined, reference: 0, isReduced: false, percentage: 0 });
  for (const discounted_price of [0, -5])
    expect(pricesFor({ discounted_price })).toMatchObject({ price: 0, percentage: 100 });
});

test.each([
  ['$133.89', '$205.99', 390, false, 30, 16],
  ['133,89\u00A0€', '205,99\u00A0€', 390, false, 30, 13],
  ['133,89\u00A0€', '205,99\u00A0€', 360, false, 22, 12],
  ['24,79\u00A0€', '30,99\u00A0€', 390, true, 24, 16],
  ['$33.74', '$44.99', 320, true, 20, 11],
  ['11.299,00\u00A0€', '12.599,00\u00A0€', 360, false, 30, 16],
])('%s and %s in a window %s wide (short: %s)', (price, old, width, isShort, priceSize, oldSize) => {
  const sizes = priceSizes({ percentage: 35, price, reference: old }, width, isShort);
  expect(sizes).toEqual({ price: priceSize, reference: oldSize });
});

test.each([
  [600, { isAbove: true, box: { right: 12, width: 296, bottom: 210, maxHeight: 534 }, caretRight: 35 }],
  [100, { isAbove: false, box: { right: 12, width: 296, top: 150, maxHeight: 594 }, caretRight: 35 }],
])('the sizes of a button at %s stay within a narrow window', (y, placement) => {
  expect(placePopover({ x: 216, y, width: 100, height: 40 }, 320, 800)).toEqual(placement);
});

test('no tap opens the pictures during a share, or just after it', () => {
  const guard = createTapGuard();
  const holdsAfter = (milliseconds: number) => {
    jest.advanceTimersByTime(milliseconds);
    return guard.holds();
  };
  guard.setSharing(false);
  expect(guard.holds()).toBe(false);
  guard.setSharing(true);
  expect(holdsAfter(9000)).toBe(true);
  guard.setSharing(false);
  expect([holdsAfter(749), holdsAfter(1)]).toEqual([true, false]);
});

test('other buying options are the priced offers in the other condition, cheapest first', () => {
  const offers = [
    ['Used', 9],
    [' NEW ', 12],
    ['renewed', 0],
    ['', 11],
    ['Refurbished', 7],
  ] as const;
  const condition_offers = offers.map(([condition, discounted_price]) => ({ condition, discounted_price }));
  const pricesFor = (condition: string) =>
    getOtherBuyingOptions({ condition, condition_offers } as ProductDeal).map(
      (offer) => offer.discounted_price,
    );
  expect([pricesFor('new'), pricesFor('Used')]).toEqual([
    [7, 9],
    [11, 12],
  ]);
});

test.each([
  [{}, { product_id: '1' }, false],
  [{ platform: 'walmart' }, { product_id: '1' }, true],
  [{}, { asin: 'B01' }, true],
  [{}, { asin: 'B01', marketplace_id: 'NOWHERE' }, false],
])('of the deal %j, the offer %j can be opened: %s', (deal, offer, canOpen) => {
  expect(canOpenOffer(deal as ProductDeal, offer as ConditionOffer)).toBe(canOpen);
});
