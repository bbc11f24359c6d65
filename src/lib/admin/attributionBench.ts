/*
 * Holds the samples and small helpers for trying out install attribution and deal links by hand. A
 * source's mediaSource feeds createDevCampaign. shortenId cuts ids for display: 10 characters, an
 * ellipsis and 6 more make 17, so an id of up to 17 characters gains nothing and stays whole.
 */
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const FAKE_INSTALL_SOURCES = [
  { label: 'Facebook Ads', mediaSource: 'Facebook Ads', blurb: 'Meta paid install' },
  { label: 'TikTok', mediaSource: 'tiktokglobal_int', blurb: 'TikTok global int' },
  { label: 'Google Ads', mediaSource: 'googleadwords_int', blurb: 'Google Ads network' },
  { label: 'X/Twitter', mediaSource: 'twitter_int', blurb: 'Twitter int' },
  { label: 'Apple Search Ads', mediaSource: 'apple search ads', blurb: 'ASA attribution' },
  { label: 'Organic', mediaSource: '', blurb: 'Empty media_source' },
] as const;

/** All that the links need of a deal. */
export const SAMPLE_DEAL = {
  id: 'dev7453-airpods-pro-2',
  asin: 'B0D1XD1ZV3',
  merchant_id: 'ATVPDKIKX0DER',
  new_price: 199,
} as ProductDeal;

/**
 * The organic source has an empty name and so gets no campaign; the others get one stamped with
 * the current millisecond.
 */
export const createDevCampaign = (mediaSource: string): string | undefined =>
  mediaSource ? `dev_${Date.now()}` : undefined;

/** A text in brackets is a remark, and no id. */
export const shortenId = (id: string): string =>
  id.length <= 17 || id.startsWith('(') ? id : `${id.slice(0, 10)}…${id.slice(-6)}`;
