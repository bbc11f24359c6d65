import { getEnv } from './getEnv';

/** Amazon associate tags: which of the product's surfaces a purchase is credited to. */
export const DEFAULT_AFFILIATE_TAG = getEnv(['NEXT_PUBLIC_DEFAULT_AFFILIATE_TAG'], 'korvantaweb-20');
export const BEST_PAGES_AFFILIATE_TAG = getEnv(['NEXT_PUBLIC_BEST_PAGES_AFFILIATE_TAG'], 'korvantabest-20');
export const ADS_PAGES_AFFILIATE_TAG = getEnv(
  ['NEXT_PUBLIC_ADS_PAGES_AFFILIATE_TAG'],
  'korvantatopdealsad-20',
);
export const BLOG_AFFILIATE_TAG = getEnv(['NEXT_PUBLIC_BLOG_AFFILIATE_TAG'], 'korvantablog-20');

/** The partner's collection, whose Amazon deals are credited to the partner. */
export const PARTNER_COLLECTION_SLUG = 'harlid_reports';
export const PARTNER_AFFILIATE_TAG = getEnv(['NEXT_PUBLIC_PARTNER_AFFILIATE_TAG'], 'korvantaharlid-20');
