import { catalogMoney } from './dealMoney';
import { linkedRetailersFromBackend, normalizeProductAttribute } from './productAttributes';
import type { MoneyContext, ProductDeal } from './productDeal';
import type { AmazonShapedDeal, RawDeal } from './rawDeals';

export const listOf = <Entry>(value: Entry[] | null | undefined): Entry[] =>
  Array.isArray(value) ? value : [];

/** The records of a list, without the gaps that a broken reply may hold. */
export const recordsOf = <Entry extends object>(value: Entry[]): Entry[] =>
  value.filter((entry) => typeof entry === 'object' && entry !== null);

/** The backend says it as a number or as a boolean. */
export const isLightning = (value: number | boolean | null | undefined): boolean =>
  typeof value === 'number' ? value === 1 : Boolean(value);

/** Optional fields that every kind of raw deal fills by the same rules; without a value they stay absent. */
export function setSharedExtras(deal: ProductDeal, raw: RawDeal, money: MoneyContext): void {
  const size = normalizeProductAttribute(raw.size);
  const color = normalizeProductAttribute(raw.color);
  const linkedRetailers = linkedRetailersFromBackend(raw.linked_retailers);
  if (raw.condition) deal.condition = raw.condition;
  if (size) deal.size = size;
  if (color) deal.color = color;
  if (linkedRetailers) deal.linked_retailers = linkedRetailers;
  if (Array.isArray(raw.condition_offers)) {
    deal.condition_offers = recordsOf(raw.condition_offers).map((offer) => ({
      ...offer,
      ...catalogMoney(offer, money),
    }));
  }
}

/** The same for what catalog and remote deals share beyond that. */
export function setAmazonExtras(deal: ProductDeal, raw: AmazonShapedDeal): void {
  const material = normalizeProductAttribute(raw.material);
  if (material) deal.material = material;
  if (raw.brand) deal.brand = raw.brand;
  if (raw.requires_paid_shipping) deal.requires_paid_shipping = true;
  if (raw.discount_percentage !== undefined) deal.percentage = raw.discount_percentage;
  if (raw.avg_rating !== undefined) deal.score = raw.avg_rating;
}
