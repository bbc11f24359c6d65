import type { EventProperties } from './client';

export const isMap = (value: unknown): value is EventProperties =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const dealOf = (properties?: EventProperties): EventProperties =>
  isMap(properties?.deal) ? properties.deal : {};

/** Deeper than any real event; a value that contains itself ends here instead of never. */
const DEEPEST = 20;

function clean(value: unknown, depth: number): unknown {
  if (value === null || ['string', 'number', 'boolean'].includes(typeof value)) return value;
  if (typeof value !== 'object' || depth > DEEPEST) return undefined;
  if (Array.isArray(value)) {
    return value.map((element) => clean(element, depth + 1)).filter((element) => element !== undefined);
  }
  return cleanMembers(value as EventProperties, depth + 1);
}

const cleanMembers = (map: EventProperties, depth: number): EventProperties =>
  Object.fromEntries(
    Object.entries(map)
      .map(([name, value]) => [name, clean(value, depth)] as const)
      .filter(([, value]) => value !== undefined),
  );

/** The properties without anything that product analytics could not take: unset values, functions and such. */
export function toPostHogProps(properties: EventProperties): EventProperties;
export function toPostHogProps(properties?: EventProperties): EventProperties | undefined;
export function toPostHogProps(properties?: EventProperties): EventProperties | undefined {
  return properties && cleanMembers(properties, 0);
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
