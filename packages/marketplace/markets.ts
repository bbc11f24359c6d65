import { WEB_HOST } from '@korvanta/constants';

import {
  BETA_FEATURES,
  CA_FEATURES,
  ESTABLISHED_FEATURES,
  US_FEATURES,
  type MarketplaceFeatures,
} from './features';

/** In table order, which is the order of every search over the table. */
export const MARKETS = ['US', 'CA', 'UK', 'DE', 'FR', 'IT', 'ES', 'AU', 'JP', 'SA', 'SG'] as const;

export type Market = (typeof MARKETS)[number];

export const DEFAULT_MARKET: Market = 'US';

export type RetailerStatus = Readonly<Record<string, 'admin' | 'off'>>;

export interface MarketplaceCapabilities {
  /** Amazon's identifier of the marketplace. */
  marketplace_id: string;
  country: Market;
  currency: string;
  features: MarketplaceFeatures;
  retailers: readonly string[];
  /** Retailers hidden from everyone ("off") or shown to admins only ("admin"). */
  retailer_status?: RetailerStatus;
  name: string;
  iso_country: string;
  /** Visitors from these countries are placed in this market. */
  geo_countries: readonly string[];
  currency_symbol: string;
  /** As `currency_symbol`, with a country prefix for the dollars of other countries. */
  currency_display: string;
  locale: string;
  language: string;
  hosts: readonly string[];
  beta_host: string;
  affiliate: Readonly<{ web: string; ios: string; android: string }>;
  link_provider: 'brimfen' | 'generated';
  stage: 'prod' | 'beta';
  is_default: boolean;
  /** Ends the deal hashes of this marketplace. */
  hash_suffix: string;
  /** Starts the slugs of the market's own boards. */
  board_prefix: string;
  amazon_domain: string;
  /** Amazon's own retail offer in the marketplace. */
  retail_seller_id: string;
  /** The caller's country as the backend sees it; only in a descriptor that the backend delivered. */
  geo_country?: string | null;
}

type Derived =
  | 'country'
  | 'geo_countries'
  | 'hosts'
  | 'beta_host'
  | 'link_provider'
  | 'is_default'
  | 'hash_suffix'
  | 'board_prefix';

/** What a market outside the US says about itself; the rest follows from its code and marketplace id. */
function abroad(
  country: Market,
  row: Omit<MarketplaceCapabilities, Derived | 'retailers'>,
): MarketplaceCapabilities {
  const code = country.toLowerCase();
  return {
    ...row,
    country,
    retailers: ['amazon'],
    geo_countries: [row.iso_country],
    hosts: [`${code}.${WEB_HOST}`],
    beta_host: `${code}.beta.${WEB_HOST}`,
    link_provider: 'generated',
    is_default: false,
    hash_suffix: `-m_${row.marketplace_id}`,
    board_prefix: `${code}_`,
  };
}

const NO_AFFILIATE = { web: '', ios: '', android: '' };

const TABLE: Readonly<Record<Market, MarketplaceCapabilities>> = {
  US: {
    marketplace_id: 'ATVPDKIKX0DER',
    country: 'US',
    currency: 'USD',
    features: US_FEATURES,
    retailers: ['amazon', 'walmart', 'bestbuy', 'ebay', 'wayfair', 'target', 'custom'],
    retailer_status: { ebay: 'admin', wayfair: 'admin' },
    name: 'United States',
    iso_country: 'US',
    geo_countries: ['US'],
    currency_symbol: '$',
    currency_display: '$',
    locale: 'en-US',
    language: 'en',
    hosts: [WEB_HOST],
    beta_host: `beta.${WEB_HOST}`,
    affiliate: { web: 'korvantaweb-20', ios: 'korvantaios-20', android: 'korvantaapp-20' },
    link_provider: 'brimfen',
    stage: 'prod',
    is_default: true,
    hash_suffix: '',
    board_prefix: '',
    amazon_domain: 'amazon.com',
    retail_seller_id: 'ATVPDKIKX0DER',
  },
  CA: abroad('CA', {
    marketplace_id: 'A2EUQ1WTGCTBG2',
    currency: 'CAD',
    features: CA_FEATURES,
    name: 'Canada',
    iso_country: 'CA',
    currency_symbol: '$',
    currency_display: 'CA$',
    locale: 'en-CA',
    language: 'en',
    affiliate: { web: 'korvantaca-20', ios: 'korvantaiosca-20', android: 'korvantaandroidca-20' },
    stage: 'prod',
    amazon_domain: 'amazon.ca',
    retail_seller_id: 'A3DWYIK6Y9EEQB',
  }),
  UK: abroad('UK', {
    marketplace_id: 'A1F83G8C2ARO7P',
    currency: 'GBP',
    features: ESTABLISHED_FEATURES,
    name: 'United Kingdom',
    iso_country: 'GB',
    currency_symbol: '£',
    currency_display: '£',
    locale: 'en-GB',
    language: 'en',
    affiliate: { web: 'korvantauk-21', ios: 'korvantaiosuk-21', android: 'korvantaandroiduk-21' },
    stage: 'prod',
    amazon_domain: 'amazon.co.uk',
    retail_seller_id: 'A3P5ROKL5A1OLE',
  }),
  DE: abroad('DE', {
    marketplace_id: 'A1PA6795UKMFR9',
    currency: 'EUR',
    features: ESTABLISHED_FEATURES,
    name: 'Germany',
    iso_country: 'DE',
    currency_symbol: '€',
    currency_display: '€',
    locale: 'de-DE',
    language: 'de',
    affiliate: { web: 'korvantade-21', ios: 'korvantaiosde-21', android: 'korvantaandroidde-21' },
    stage: 'prod',
    amazon_domain: 'amazon.de',
    retail_seller_id: 'A3JWKAKR8XB7XF',
  }),
  FR: abroad('FR', {
    marketplace_id: 'A13V1IB3VIYZZH',
    currency: 'EUR',
    features: BETA_FEATURES,
    name: 'France',
    iso_country: 'FR',
    currency_symbol: '€',
    currency_display: '€',
    locale: 'fr-FR',
    language: 'fr',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.fr',
    retail_seller_id: 'A1X6FK5RDHNB96',
  }),
  IT: abroad('IT', {
    marketplace_id: 'APJ6JRA9NG5V4',
    currency: 'EUR',
    features: BETA_FEATURES,
    name: 'Italy',
    iso_country: 'IT',
    currency_symbol: '€',
    currency_display: '€',
    locale: 'it-IT',
    language: 'it',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.it',
    retail_seller_id: 'A11IL2PNWYJU7H',
  }),
  ES: abroad('ES', {
    marketplace_id: 'A1RKKUPIHCS9HS',
    currency: 'EUR',
    features: BETA_FEATURES,
    name: 'Spain',
    iso_country: 'ES',
    currency_symbol: '€',
    currency_display: '€',
    locale: 'es-ES',
    language: 'es',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.es',
    retail_seller_id: 'A1AT7YVPFBWXBL',
  }),
  AU: abroad('AU', {
    marketplace_id: 'A39IBJ37TRP1C6',
    currency: 'AUD',
    features: BETA_FEATURES,
    name: 'Australia',
    iso_country: 'AU',
    currency_symbol: '$',
    currency_display: 'A$',
    locale: 'en-AU',
    language: 'en',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.com.au',
    retail_seller_id: 'ANEGB3WVEVKZB',
  }),
  JP: abroad('JP', {
    marketplace_id: 'A1VC38T7YXB528',
    currency: 'JPY',
    features: BETA_FEATURES,
    name: 'Japan',
    iso_country: 'JP',
    currency_symbol: '¥',
    currency_display: '¥',
    locale: 'ja-JP',
    language: 'ja',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.co.jp',
    retail_seller_id: 'AN1VRQENFRJN5',
  }),
  SA: abroad('SA', {
    marketplace_id: 'A17E79C6D8DWNP',
    currency: 'SAR',
    features: BETA_FEATURES,
    name: 'Saudi Arabia',
    iso_country: 'SA',
    currency_symbol: 'SAR',
    currency_display: 'SAR',
    locale: 'en-AE',
    language: 'en',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.sa',
    retail_seller_id: 'A2XPWB6MYN7ZDK',
  }),
  SG: abroad('SG', {
    marketplace_id: 'A19VAU5U5O7RUS',
    currency: 'SGD',
    features: BETA_FEATURES,
    name: 'Singapore',
    iso_country: 'SG',
    currency_symbol: '$',
    currency_display: 'S$',
    locale: 'en-SG',
    language: 'en',
    affiliate: NO_AFFILIATE,
    stage: 'beta',
    amazon_domain: 'amazon.sg',
    retail_seller_id: 'ACT6OAM3OSC9S',
  }),
};

/** The market's row of the table: the same object on every call, which nobody changes. */
export function getMarketplaceCapabilities(market: Market): MarketplaceCapabilities {
  return TABLE[market];
}

export const UK_MARKETPLACE_ID = TABLE.UK.marketplace_id;
export const DE_MARKETPLACE_ID = TABLE.DE.marketplace_id;
