import { transformBackendDealToProductDeal } from '@korvanta/utils/deals/catalogDeal';
import { getDealSavingsAmount } from '@korvanta/utils/deals/dealPricing';
import { transformWalmartDealToProductDeal } from '@korvanta/utils/deals/itemDeal';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import {
  candidateSourceName,
  commissionFigures,
  parseCandidateSources,
  resolveLinkedRetailers,
  splitLinkedRetailers,
} from './badges/adminFacts';
import { calculateMaxBadgesForWidth, sizeForOneLine } from './badges/badgeSizes';
import { dealCardDimensions, getCardWidths } from './cardSizes';
import { getDealThumbnail, rememberDealThumbnail } from './dealThumbnails';
import { selectProductEditorials } from './editorials';
import { cardPrices, rowPrices } from './prices/dealPrices';
import { getProductCardPresetLayout, getProductCardPresetWidth } from './productCardPresets';
import { promoCodeOf, promoCodePeek } from './promo-code/promoCode';

test.each([
  [390, [202.59, 239.05, 218, 234]],
  [400, [176, 207.68, 224, 240]],
  [767, [290, 290, 420, 420]],
  [768, [237.33, 280.05, 320, 420]],
  [1024, [240, 283.2, 320, 420]],
])('card widths in a window of %d', (window, widths) => {
  expect(Object.values(getCardWidths(window))).toEqual(widths.map((width) => expect.closeTo(width)));
});

test.each([
  ['grid', 390, 362, 0.4558],
  ['ranked-carousel', 390, 384, 0.4359],
  ['promo-carousel', 820, 490, 0.5015],
  ['grid', 1280, 433, 0.5455],
] as const)('%s in a window of %d is %d tall', (preset, window, height, share) => {
  const layout = getProductCardPresetLayout(preset, window >= 768, getProductCardPresetWidth(preset, window));
  expect(layout).toMatchObject({ height, imageHeightRatio: expect.closeTo(share, 3) });
});

test.each([
  [
    { customWidth: -1, customHeight: 300, compactMode: true },
    { width: undefined, height: 332, imageHeight: 150 },
  ],
  [
    { customWidth: 200, compactMode: true, showPromoCodeText: true },
    { width: 200, height: 330 },
  ],
  [{ variant: 'large' as const }, { width: 234, height: 370 }],
])('the size of a card with %j', (card, size) => expect(dealCardDimensions(card, 390)).toMatchObject(size));

const shown = (price?: number, crossedOffPrice?: number, percentage?: number) => ({
  price,
  crossedOffPrice,
  percentage,
});

test.each([
  [
    'a subscription',
    { list_price: 100, new_price: 80, sns_base_price: 70 },
    shown(70, 100, 30),
    shown(70, 100, 30),
  ],
  ['one percent', { list_price: 100, new_price: 99 }, shown(99, 100), shown(99, 100, 1)],
  ['a reference of 0', { retail_price: 0, price: 60, new_price: 40 }, shown(40), shown(40, 60)],
  ['nothing to pay', { new_price: 0 }, shown(), shown(0)],
  ['a negative price', { new_price: -3 }, shown(), shown(0)],
  ['no number', { list_price: 100, new_price: NaN }, shown(), shown()],
])('prices on card and row: %s', (_, deal, card, row) => {
  expect([cardPrices(deal), rowPrices(deal)]).toEqual([card, row]);
});

test.each([
  [
    'an Amazon deal',
    transformBackendDealToProductDeal({ asin: 'B0', list_price: 100, discount_percentage: 40 }),
  ],
  ['a deal of another retailer', transformWalmartDealToProductDeal({ product_id: '1', list_price: 100 })],
])('%s for which the backend sent no price shows none, and no discount', (_, deal) => {
  expect([cardPrices(deal), rowPrices(deal), getDealSavingsAmount(deal)]).toEqual([{}, {}, 0]);
});

test('an expired card loses only its former price', () => {
  expect(cardPrices({ list_price: 100, new_price: 50 }, true)).toEqual(shown(50, undefined, 50));
});

test.each([
  [{ codes: [' ', ' save20 '], promo_code: 'OTHER' }, 'SAVE20', 'E20'],
  [{ codes: [], promo_code: 'ab' }, 'AB', 'AB'],
  [{ codes: [''] }, '', '•••'],
])('the code of %j', (deal, code, peek) => {
  expect([promoCodeOf(deal), promoCodePeek(promoCodeOf(deal))]).toEqual([code, peek]);
});

test("editors' articles go before summaries, unless they have nothing to show", () => {
  const summary = { id: 1, kind: 'ai', title: 'Summary', slug: '', summary: 'Good' } as const;
  const article = { id: 2, kind: 'human', title: 'Guide', slug: 'guide' } as const;
  expect(selectProductEditorials([summary, article])).toEqual([article]);
  expect(selectProductEditorials([summary, { ...article, slug: '' }])).toEqual([summary]);
});

test('how many badges fit, and how small they get', () => {
  expect([0, 100, 250, 300, 600].map((width) => calculateMaxBadgesForWidth(width))).toEqual([1, 1, 2, 3, 5]);
  expect(calculateMaxBadgesForWidth(300, 'sm', true)).toBe(2);
  expect([sizeForOneLine('lg', 44), sizeForOneLine('lg', 50), sizeForOneLine('sm', 90)]).toEqual([
    'lg',
    'md',
    'sm',
  ]);
});

test('what admins read on a card', () => {
  const deal = {
    creator_commission_percentage: 1.005,
    expected_revenue_per_click: 0.125,
    collab_commission_percentage: 0,
  };
  expect(commissionFigures(deal as ProductDeal).map(({ text }) => text)).toEqual(['1.01%', '$0.13']);
  expect(
    resolveLinkedRetailers([' Walmart ', 'walmart', 42, '', 'BESTBUY']).map(({ label }) => label),
  ).toEqual(['Walmart', 'Best Buy']);
  expect(splitLinkedRetailers([1, 2, 3, 4, 5])).toEqual({ visible: [1, 2, 3], overflow: [4, 5] });
  expect(splitLinkedRetailers([1, 2, 3, 4]).overflow).toEqual([]);
  const sources = parseCandidateSources('twotower_ann, new__source,twotower_ann,');
  expect(sources.map((source) => candidateSourceName(source, (key) => key))).toEqual([
    'twoTower',
    'New Source',
  ]);
});

test('thumbnails are shared by all sizes of a picture, and the 24 stored last are kept', () => {
  const address = (id: number, size = 100) => `https://pictures.example/I/id${id}.SL${size}_.jpg`;
  for (const id of [...Array(24).keys(), 0, 24]) rememberDealThumbnail([address(id)], `thumbnail ${id}`);
  expect([0, 1, 2].map((id) => getDealThumbnail(address(id, 500)))).toEqual([
    'thumbnail 0',
    undefined,
    'thumbnail 2',
  ]);
});
