import { getEnv } from './getEnv';
import { MEDIA_BASE_URL } from './serviceAddresses';

/** Ends in "/images/I/"; an image id and a size make an address of it. */
export const AMAZON_IMAGE_BASE_URL = getEnv(
  ['NEXT_PUBLIC_AMAZON_IMAGE_BASE_URL'],
  `${MEDIA_BASE_URL}/m.media-amazon.com/images/I/`,
);

/** An address that contains one of these belongs to the retailer, and is resized by the retailer's rule. */
export const WALMART_IMAGE_HOST = getEnv(['NEXT_PUBLIC_WALMART_IMAGE_HOST'], 'i5.walmartimages.com');
export const WAYFAIR_IMAGE_HOST = getEnv(['NEXT_PUBLIC_WAYFAIR_IMAGE_HOST'], 'assets.wfcdn.com');
export const BEST_BUY_IMAGE_HOST = getEnv(['NEXT_PUBLIC_BEST_BUY_IMAGE_HOST'], 'pisces.bbystatic.com');
export const EBAY_IMAGE_HOST = getEnv(['NEXT_PUBLIC_EBAY_IMAGE_HOST'], 'i.ebayimg.com');
