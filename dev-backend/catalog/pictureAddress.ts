import type { Retailer } from './deal';

/**
 * Addresses that answers carry start with this; on their way out it becomes the media address of the server
 * that the caller reached.
 */
export const MEDIA = 'media://';

/** Each retailer's own form of address, so that the app's resizing has something to do. */
const FORMS: Record<Retailer, (id: string) => string> = {
  amazon: (id) => `m.media-amazon.com/images/I/${id}.jpg`,
  walmart: (id) => `i5.walmartimages.com/seo/${id}.jpeg`,
  bestbuy: (id) => `pisces.bbystatic.com/image2/products/${id}.jpg`,
  ebay: (id) => `i.ebayimg.com/images/g/${id}/s-l500.jpg`,
  wayfair: (id) => `assets.wfcdn.com/im/40312207/resize-h800-w800%5Ecompr-r85/${id}.jpg`,
  target: (id) => `target.scene7.com/is/image/${id}`,
  custom: (id) => `deals/${id}.jpg`,
};

export const pictureAddress = (retailer: Retailer, id: string): string => MEDIA + FORMS[retailer](id);
