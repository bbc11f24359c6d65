import { isRecord } from '@korvanta/utils/isRecord';

import type { EventProperties } from './client';
import { dealOf, getDealAsin, getDealCurrency, getDealPrice } from './eventProperties';

/** What advertising services are told of a product. */
export interface ProductData {
  id: string;
  currency: string;
  title?: string;
  parentId?: string;
  dealHash?: string;
  price?: number;
  retailPrice?: number;
  category?: string;
  merchantId?: string;
  merchantName?: string;
  discountPercentage?: number;
  rating?: number;
  ratingsCount?: number;
}

/** Reads the first of `names` that is set; one of another type counts as nothing and hides those after it. */
const firstSet = (source: EventProperties, names: readonly string[]): unknown =>
  names.map((name) => source[name]).find((value) => value !== undefined && value !== null);

function textOf(source: EventProperties, ...names: string[]): string | undefined {
  const value = firstSet(source, names);
  return typeof value === 'string' && value ? value : undefined;
}

function numberOf(source: EventProperties, ...names: string[]): number | undefined {
  const value = firstSet(source, names);
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}

const sharedFields = (source: EventProperties) => ({
  title: textOf(source, 'title'),
  parentId: textOf(source, 'master_asin', 'parent_asin'),
  dealHash: textOf(source, 'deal_hash'),
  retailPrice: numberOf(source, 'retail_price', 'list_price'),
  category: textOf(source, 'category'),
  merchantId: textOf(source, 'merchant_id'),
  merchantName: textOf(source, 'merchant_name', 'merchant'),
  rating: numberOf(source, 'rating'),
  ratingsCount: numberOf(source, 'ratings_count'),
});

/** The product of an event, as Meta gets it. Without a `deal` the event itself is taken for one. */
export function getMetaProductData(properties?: EventProperties): ProductData | undefined {
  const source = isRecord(properties?.deal) ? properties.deal : (properties ?? {});
  const id = textOf(source, 'asin') ?? getDealAsin(properties);
  if (!id) return undefined;
  return {
    ...sharedFields(source),
    id,
    currency: getDealCurrency(properties),
    price: numberOf(source, 'new_price', 'discounted_price', 'price'),
    discountPercentage: numberOf(
      source,
      'percentage',
      'discount_percentage',
      'list_price_savings_percentage',
    ),
  };
}

/** The product of an event, as TikTok gets it: described by the `deal` alone. */
export function getTiktokProductData(properties?: EventProperties): ProductData | undefined {
  const id = getDealAsin(properties);
  if (!id) return undefined;
  const deal = dealOf(properties);
  return {
    ...sharedFields(deal),
    id,
    currency: getDealCurrency(properties),
    price: getDealPrice(properties),
    discountPercentage: numberOf(deal, 'percentage', 'list_price_savings_percentage'),
  };
}

/** What the shopper would pay, as far as it is known. */
export const getItemPrice = ({ price, retailPrice }: ProductData): number | undefined =>
  [price, retailPrice].find((value) => value !== undefined && value > 0);

type ParameterValue = string | number | undefined;

/** The parameters that have a value. */
export const filledParameters = (
  parameters: Readonly<Record<string, ParameterValue>>,
): Record<string, string | number> =>
  Object.fromEntries(
    Object.entries(parameters).filter(
      (entry): entry is [string, string | number] => entry[1] !== undefined && entry[1] !== '',
    ),
  );
