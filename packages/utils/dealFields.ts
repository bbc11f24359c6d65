import { catalogMoney } from './dealMoney';
import { linkedRetailersFromBackend, normalizeProductAttribute } from './productAttributes';
import type { ConditionOffer, MoneyContext, ProductDeal } from './productDeal';

/** Copies the fields that the raw record has, null included; one that it lacks stays absent. */
export function copyPresent<Field extends keyof ProductDeal>(
  deal: ProductDeal,
  raw: { readonly [Name in Field]?: ProductDeal[Name] },
  fields: readonly Field[],
): void {
  for (const field of fields) {
    const value = raw[field];
    if (value !== undefined) deal[field] = value as ProductDeal[Field];
  }
}

/** Sets the fields that have a value, so that the others are absent rather than there and undefined. */
export function setPresent(deal: ProductDeal, fields: Partial<ProductDeal>): void {
  copyPresent(deal, fields, Object.keys(fields) as (keyof ProductDeal)[]);
}

export const listOf = <Entry>(value: Entry[] | null | undefined): Entry[] =>
  Array.isArray(value) ? value : [];

/** The records of a list, without the gaps that a broken reply may hold. */
export const recordsOf = <Entry extends object>(value: Entry[]): Entry[] =>
  value.filter((entry) => typeof entry === 'object' && entry !== null);

/** The backend says it as a number or as a boolean. */
export const isLightning = (value: number | boolean | null | undefined): boolean =>
  typeof value === 'number' ? value === 1 : Boolean(value);

interface RawExtras {
  size?: unknown;
  color?: unknown;
  condition?: string | null;
  linked_retailers?: unknown;
  condition_offers?: Partial<ConditionOffer>[] | null;
}

/** The optional fields that every kind of raw deal fills by the same rules. */
export function sharedExtras(raw: RawExtras, money: MoneyContext): Partial<ProductDeal> {
  return {
    condition: raw.condition || undefined,
    size: normalizeProductAttribute(raw.size),
    color: normalizeProductAttribute(raw.color),
    linked_retailers: linkedRetailersFromBackend(raw.linked_retailers),
    condition_offers: Array.isArray(raw.condition_offers)
      ? recordsOf(raw.condition_offers).map((offer) => ({ ...offer, ...catalogMoney(offer, money) }))
      : undefined,
  };
}
