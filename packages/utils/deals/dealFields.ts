import { catalogMoney } from './dealMoney';
import type { ConditionOffer, MoneyContext } from './dealParts';
import type { RawDeal } from './sentFields';

/** The records of a list, without the gaps that a broken reply may hold. */
export const recordsOf = <Entry extends object>(value: readonly Entry[] | null | undefined): Entry[] =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === 'object' && entry !== null) : [];

/** The backend says it as a number or as a boolean. */
export const isLightning = (value: number | boolean | null | undefined): boolean =>
  typeof value === 'number' ? value === 1 : Boolean(value);

/** Other buying options, each in its own money. */
export function conditionOffers(
  offers: RawDeal['condition_offers'],
  money: MoneyContext,
): ConditionOffer[] | undefined {
  if (!Array.isArray(offers)) return undefined;
  return recordsOf(offers).map((offer) => ({ ...offer, ...catalogMoney(offer, money) }));
}
