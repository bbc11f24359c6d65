import { catalogMoney } from './dealMoney';
import type { ConditionOffer, MoneyContext } from './productDeal';
import type { BackendDeal, RawDeal, WalmartDeal } from './rawDeals';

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

/** What deals of every retailer carry under the same names. */
export const commonFields = (raw: BackendDeal | WalmartDeal) => ({
  platform: raw.platform,
  image: raw.image,
  image_ids: raw.image_ids,
  editorials: raw.editorials,
  custom_text: raw.custom_text,
  promo_code: raw.promo_code,
  is_deal: raw.is_deal,
  top50_days_past_week: raw.top50_days_past_week,
  top50_days_past_month: raw.top50_days_past_month,
  ranking_signals: raw.ranking_signals,
  personalization_candidate_source: raw.personalization_candidate_source,
  personalization_retrieval_source: raw.personalization_retrieval_source,
  personalization_retrieval_model: raw.personalization_retrieval_model,
});
