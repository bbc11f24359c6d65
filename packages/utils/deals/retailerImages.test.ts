/*
 * Checks the picture addresses built for each retailer, from layout width and pixel ratio to the
 * size written into the address. The tables cover rounding, caps and addresses that must come back
 * unchanged; the last two tests cover direct resizing and the fixed-size helpers.
 */
import { AMAZON_IMAGE_BASE_URL } from '@korvanta/constants/retailerImageHosts';

import {
  getAmazonAppImageUrl,
  getAmazonImageUrl,
  getOptimizedImageUrl,
  resizeRetailerImageUrl,
  resolveCarouselImageUrl,
  type ImageSizingOptions,
} from './retailerImages';

const AMAZON = 'https://m.media-amazon.com/images/I/71abc+Xy-ZL._AC_SL1500_.jpg';
const WALMART = 'https://i5.walmartimages.com/seo/fryer.jpeg';
const WAYFAIR = 'https://assets.wfcdn.com/im/40312207/resize-h800-w800%5Ecompr-r85/1/sofa.jpg';
const BEST_BUY = 'https://pisces.bbystatic.com/image2/tv.jpg;maxHeight=640;maxWidth=550;format=webp';
const EBAY = 'https://i.ebayimg.com/images/g/x/s-l225.jpg';

// Width times ratio is rounded up to the next hundred: 300 at the default ratio 1.5 is 450, so
// 500. Ratios are held between 1 and 2, and a missing or zero width counts as 100, giving 150 and
// then 200.
test.each<[ImageSizingOptions, number]>([
  [{ layoutWidth: 300 }, 500],
  [{ layoutWidth: 300, dpr: 3 }, 600],
  [{ layoutWidth: 300, dpr: 0.5 }, 300],
  [{ layoutWidth: 1000, dpr: 2 }, 1500],
  [{ layoutWidth: 200, dpr: 2, maxBucketValue: 400 }, 400],
  [{ layoutWidth: 0 }, 200],
  [{}, 200],
])('an Amazon picture for %p has %d pixels', (options, size) => {
  const address = `${AMAZON_IMAGE_BASE_URL}71abc+Xy-ZL.SL${size}_.jpg`;
  expect(getAmazonImageUrl('71abc+Xy-ZL', options)).toBe(address);
  expect(resolveCarouselImageUrl(AMAZON, options)).toBe(address);
});

// Walmart gets the exact 184 pixels but stops at 800, and keeps a background already set. Wayfair
// needs 1000 and takes 1200, the next size in its list; eBay has no 700 and takes 800. Best Buy
// loses everything after the first semicolon, format included.
test.each<[string, ImageSizingOptions, string]>([
  [WALMART, { layoutWidth: 92, dpr: 2 }, `${WALMART}?odnWidth=184&odnHeight=184&odnBg=FFFFFF`],
  [
    `${WALMART}?odnBg=000&odnWidth=5`,
    { layoutWidth: 600, dpr: 2 },
    `${WALMART}?odnBg=000&odnWidth=800&odnHeight=800`,
  ],
  [WAYFAIR, { layoutWidth: 500, dpr: 2 }, WAYFAIR.replace('h800-w800', 'h1200-w1200')],
  [BEST_BUY, { layoutWidth: 300 }, 'https://pisces.bbystatic.com/image2/tv.jpg;maxHeight=500;maxWidth=500'],
  [EBAY, { layoutWidth: 350, dpr: 2 }, 'https://i.ebayimg.com/images/g/x/s-l800.webp'],
  [`${EBAY}/more`, {}, `${EBAY}/more`],
  ['https://www.costco.com/images/I/x.jpg', {}, 'https://www.costco.com/images/I/x.jpg'],
  ['', {}, ''],
])('%s for %p', (image, options, address) => expect(resolveCarouselImageUrl(image, options)).toBe(address));

test('outside the carousel a retailer picture has at most 800 pixels', () => {
  // The sample is already at 800, so capping 1000 there rebuilds the identical address.
  expect(resizeRetailerImageUrl(WAYFAIR, 1000)).toBe(WAYFAIR);
  expect(resizeRetailerImageUrl(WAYFAIR, 450)).toContain('resize-h500-w500%5Ecompr-r85/1/');
});

test('pictures of fixed sizes', () => {
  expect(getAmazonAppImageUrl(AMAZON)).toBe(`${AMAZON_IMAGE_BASE_URL}71abc+Xy-ZL.SL500_.jpg`);
  expect(getOptimizedImageUrl(AMAZON)).toBe(`${AMAZON_IMAGE_BASE_URL}71abc+Xy-ZL.UL960_FMwebp_QL65_.jpg`);
  // 960 rounds up to 1000 and is then capped at 800.
  expect(getOptimizedImageUrl(EBAY)).toBe('https://i.ebayimg.com/images/g/x/s-l800.webp');
  expect([getAmazonAppImageUrl(null), getOptimizedImageUrl(''), getAmazonAppImageUrl(EBAY)]).toEqual([
    '',
    '',
    EBAY,
  ]);
});
