export interface Market {
  code: string;
  isoCountry: string;
  marketplaceId: string;
  currency: string;
  amazonDomain: string;
  retailers: string[];
  /** What a US price is multiplied with to look right in this market. */
  priceFactor: number;
}

const US_RETAILERS = ['amazon', 'walmart', 'bestbuy', 'ebay', 'wayfair', 'target', 'custom'];

const row = (
  code: string,
  isoCountry: string,
  marketplaceId: string,
  currency: string,
  amazonDomain: string,
  priceFactor: number,
  retailers = ['amazon'],
): Market => ({ code, isoCountry, marketplaceId, currency, amazonDomain, retailers, priceFactor });

export const markets: Market[] = [
  row('US', 'US', 'ATVPDKIKX0DER', 'USD', 'amazon.com', 1, US_RETAILERS),
  row('CA', 'CA', 'A2EUQ1WTGCTBG2', 'CAD', 'amazon.ca', 1.35),
  row('UK', 'GB', 'A1F83G8C2ARO7P', 'GBP', 'amazon.co.uk', 0.82),
  row('DE', 'DE', 'A1PA6795UKMFR9', 'EUR', 'amazon.de', 0.95),
  row('FR', 'FR', 'A13V1IB3VIYZZH', 'EUR', 'amazon.fr', 0.97),
  row('IT', 'IT', 'APJ6JRA9NG5V4', 'EUR', 'amazon.it', 0.96),
  row('ES', 'ES', 'A1RKKUPIHCS9HS', 'EUR', 'amazon.es', 0.94),
  row('AU', 'AU', 'A39IBJ37TRP1C6', 'AUD', 'amazon.com.au', 1.5),
  row('JP', 'JP', 'A1VC38T7YXB528', 'JPY', 'amazon.co.jp', 150),
  row('SA', 'SA', 'A17E79C6D8DWNP', 'SAR', 'amazon.sa', 3.75),
  row('SG', 'SG', 'A19VAU5U5O7RUS', 'SGD', 'amazon.sg', 1.34),
];

export const defaultMarket = markets[0] as Market;

export const findMarket = (code: string): Market | undefined =>
  markets.find((market) => market.code === code);
