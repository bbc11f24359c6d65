import { isRecord } from '@korvanta/utils/isRecord';

import type { EventProperties } from './client';

export const dealOf = (properties?: EventProperties): EventProperties =>
  isRecord(properties?.deal) ? properties.deal : {};

/** `cleaned` holds what has been met so far. Within itself a value counts as nothing, or it would never end. */
function clean(value: unknown, cleaned: Map<object, unknown>): unknown {
  if (value === null || ['string', 'number', 'boolean'].includes(typeof value)) return value;
  if (typeof value !== 'object') return undefined;
  if (!cleaned.has(value)) {
    cleaned.set(value, undefined);
    cleaned.set(value, Array.isArray(value) ? cleanList(value, cleaned) : cleanMap(value, cleaned));
  }
  return cleaned.get(value);
}

const cleanList = (list: unknown[], cleaned: Map<object, unknown>): unknown[] =>
  list.map((element) => clean(element, cleaned)).filter((element) => element !== undefined);

const cleanMap = (map: object, cleaned: Map<object, unknown>): EventProperties =>
  Object.fromEntries(
    Object.entries(map)
      .map(([name, value]) => [name, clean(value, cleaned)] as const)
      .filter(([, value]) => value !== undefined),
  );

/** The properties without anything that product analytics could not take: unset values, functions and such. */
export function toPostHogProps(properties: EventProperties): EventProperties;
export function toPostHogProps(properties?: EventProperties): EventProperties | undefined;
export function toPostHogProps(properties?: EventProperties): EventProperties | undefined {
  return properties && (clean(properties, new Map()) as EventProperties);
}

export function getDealAsin(properties?: EventProperties): string | undefined {
  const asin = dealOf(properties).asin ?? properties?.deal_id;
  return asin ? String(asin) : undefined;
}

export function getDealTitle(properties?: EventProperties): string | undefined {
  const { title } = dealOf(properties);
  return title ? String(title) : undefined;
}

/** The first price that is set; one written as text does not count, and hides the prices after it. */
export function getDealPrice(properties?: EventProperties): number | undefined {
  const deal = dealOf(properties);
  const price = deal.new_price ?? deal.discounted_price ?? deal.price ?? properties?.price;
  return typeof price === 'number' ? price : undefined;
}

export function getDealCurrency(properties?: EventProperties): string {
  const currency = dealOf(properties).currency ?? properties?.currency;
  return typeof currency === 'string' && currency ? currency : 'USD';
}

export function getStringProp(properties: EventProperties | undefined, name: string): string | undefined {
  const value = properties?.[name];
  return value ? String(value) : undefined;
}
