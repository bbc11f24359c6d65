import { TUTORIAL_VIDEO_URLS } from '@korvanta/constants/mediaAddresses';

import {
  classifyDeal,
  formatFoodDealEndDate,
  formatFoodDealValidity,
  generateEbayPromoGuideSteps,
  generateGuideSteps,
  getCloudflareStreamThumbnail,
  getDealInstructionText,
  getGuideImagePath,
  getTutorialVideoUrl,
  groupFoodDealClaimBlocks,
  parseFoodDealClaimText,
} from './dealUtils';

const US = { marketplace_id: 'ATVPDKIKX0DER', currency: 'USD' };
const cashDeal = { platform: 'Walmart', is_clip_coupon: true, walmart_cash: { ...US, amount: 5 } };
const couponAndCode = { is_clip_coupon: true, codes: ['SAVE20'] };

test.each([
  [cashDeal, 'walmartCash'],
  [{ platform: 'walmart', is_clip_coupon: true, codes: ['A'] }, 'walmartExtraSavings'],
  [{ platform: 'walmart' }, 'walmartRegular'],
  [{ is_lightning: true, codes: ['A'] }, 'lightningPromo'],
  [{ is_lightning: true, sns_base_discount: '5%', is_clip_coupon: true }, 'lightningOnly'],
  [{ sns_coupon_value: '5%', codes: ['A'] }, 'snsCouponPromo'],
  [{ sns_coupon_value: '5%' }, 'snsCoupon'],
  [{ sns_base_discount: '5%', codes: ['A'], is_clip_coupon: true }, 'snsPromo'],
  [{ sns_base_discount: '5%', codes: [' '] }, 'snsOnly'],
  [couponAndCode, 'couponPromo'],
  [{ is_clip_coupon: true }, 'couponOnly'],
  [{ codes: ['A'] }, 'promoOnly'],
  [{ codes: [' '], sns_base_discount: '' }, 'regularDeal'],
])('%p is %s', (deal, dealClass) => expect(classifyDeal(deal)).toBe(dealClass));

const images = (steps: { image: string }[]) => steps.map((step) => step.image.replace('.png', '')).join(' ');

test('the guide of a coupon with a code, on the phone and on the desktop', () => {
  const native = generateGuideSteps(couponAndCode);
  expect(images(native)).toBe('copyvisitamazon clipcoupon buynow paywith addgiftcard pastepromocode');
  expect(native[1]).toStrictEqual({ image: 'clipcoupon.png', title: 'Tap to claim the Coupon' });
  const desktop = generateGuideSteps(couponAndCode, 'web-desktop');
  expect(images(desktop)).toBe(
    'copyvisitamazon applyotherdiscounts clipcoupon buynow addgiftcard pastepromocode',
  );
  expect(desktop.at(-1)?.title).toBe('Enter the Promo Code in the box and click "Apply"');
});

test('the guide of Walmart Cash, in the words of the caller', () => {
  const copy = { summary: 'Sammeln', tap: 'Tippen', click: 'Klicken', tip: 'Erst anmelden' };
  const steps = generateGuideSteps(cashDeal, 'native', copy);
  expect(images(steps)).toBe('walmartviewdeal walmartcash walmartcashcart');
  expect(steps[1]).toMatchObject({ title: 'Tippen', tip: 'Erst anmelden' });
  expect(generateGuideSteps(null)).toEqual([]);
});

test("eBay's guide", () => {
  expect(generateEbayPromoGuideSteps({ copy: 'a', apply: 'b', finish: 'c' })).toEqual(
    ['a', 'b', 'c'].map((title) => ({ image: '', title })),
  );
});

test('pictures of the steps by surface', () => {
  expect(getGuideImagePath('buynow.png', 'web-mobile')).toMatch(/\/dynamicguideBuynowMobile\/public$/);
  expect(getGuideImagePath('paywith.png', 'web-desktop')).toMatch(/\/dynamicguidePaywith\/public$/);
  expect(getGuideImagePath('applyotherdiscounts.png', 'native')).toBeUndefined();
  expect(getGuideImagePath('walmartcash.png', 'native')).toBe(
    '/images/dynamicguide/walmart-cash-claim-mobile.png',
  );
  expect(getGuideImagePath('other.png', 'native')).toBe('/images/dynamicguide/other/amzn-app.png');
});

test('tutorial videos and their posters', () => {
  const video = getTutorialVideoUrl({ codes: ['A'] });
  expect(video).toBe(TUTORIAL_VIDEO_URLS.promoOnly.mobile);
  expect(getTutorialVideoUrl({ codes: ['A'] }, 'web-desktop')).toBeNull();
  expect(getTutorialVideoUrl(cashDeal)).toBeNull();
  expect(getCloudflareStreamThumbnail(video, 3)).toMatch(/\/thumbnails\/thumbnail\.jpg\?time=3s&height=720$/);
  expect(getCloudflareStreamThumbnail('')).toBeNull();
});

const threeWays = { discounts: ['coupon', 'page_promo', 'lightning_deal'], sns_base_discount: '5%' };

test.each([
  [threeWays, 'Clip the Coupon, Apply Promo Code, Claim Lightning Deal and Apply Subscribe and Save'],
  [
    { ...threeWays, sns_coupon_value: '5%' },
    'Apply Promo Code, Claim Lightning Deal and Apply Subscribe and Save and Clip S&S Coupon',
  ],
  [{ ...cashDeal, discounts: ['coupon', 'manual_promo'] }, 'Claim Walmart Cash and Apply Promo Code'],
  [{ platform: 'walmart', discounts: ['coupon', 'lightning_deal'] }, 'Apply Extra Savings'],
  [{ discounts: ['coupon'], custom_text: 'Ask in the store' }, 'Ask in the store'],
  [{ discounts: ['price_drop'] }, null],
])('%p is claimed so: %s', (deal, text) => expect(getDealInstructionText(deal)).toBe(text));

describe('food deals', () => {
  test('claim texts are read into blocks and details', () => {
    const text = [
      'At the counter:',
      '- Show the app',
      '',
      '•  Order a coffee\r',
      '2) Pay',
      '100. Enjoy',
      'Free refill – all day',
      'Promo Code:  BREW ',
      'valid 2026-11-05',
      'Region:',
    ].join('\n');
    const { blocks, details } = parseFoodDealClaimText(text);
    expect(groupFoodDealClaimBlocks(blocks)).toEqual([
      { kind: 'heading', text: 'At the counter:' },
      { kind: 'bullets', items: ['Show the app', 'Order a coffee'] },
      { kind: 'steps', items: ['Pay'] },
      { kind: 'paragraph', text: '100. Enjoy' },
      { kind: 'heading', text: 'Free refill – all day' },
      { kind: 'paragraph', text: 'Region:' },
    ]);
    expect(details).toEqual([
      { key: 'promoCode', value: 'BREW' },
      { key: 'valid', value: '2026-11-05' },
    ]);
    expect(parseFoodDealClaimText(null)).toEqual({ blocks: [], details: [] });
  });

  test('dates are written as the shopper writes them', () => {
    expect(formatFoodDealEndDate('2026-11-05T23:30:00Z', 'en-US')).toBe('November 5, 2026');
    expect(formatFoodDealEndDate('soon', 'en-US')).toBeNull();
    expect(formatFoodDealValidity('from 2026-11-05 to 2026-13-40, no. 12026-11-05', 'en-US')).toBe(
      'from Nov 5, 2026 to 2026-13-40, no. 12026-11-05',
    );
  });
});
