import { type FieldsOf, type Kinds, KINDS } from './fieldKinds';
import { ofKind } from '../ofKind';

/**
 * Passed on to the record as they are, whatever the source. A new field that the backend sends belongs here: the
 * type check then asks for its line in `passedOn`, and it is part of `ProductDeal`.
 */
const FROM_EVERY_SOURCE = {
  /** Retailer key. Without it the hash tells the retailer, see `getItemPlatformFromDealHash`. */
  platform: 'text',
  /** An address or a bare Amazon image id. */
  image: 'text',
  /** Further images; the first stands in for an empty `image`. */
  image_ids: 'texts',
  editorials: 'editorials',
  /** Claim instructions written by hand. */
  custom_text: 'text',
  promo_code: 'text',
  is_deal: 'flag',
  top50_days_past_week: 'number',
  top50_days_past_month: 'number',
  ranking_signals: 'record',
  personalization_candidate_source: 'text',
  personalization_retrieval_source: 'text',
  personalization_retrieval_model: 'text',
} as const satisfies Kinds;

/** One literal: engines are many times slower with fields that a loop or a second object brings. */
export const passedOn = (raw: RawDeal) =>
  ({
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
  }) satisfies Named<typeof FROM_EVERY_SOURCE>;

/** Passed on by the main catalog and by remote sources; the items table has its own idea of them, or none. */
const FROM_AMAZON = {
  /** Identifies the deal, and tells its retailer. */
  deal_hash: 'text',
  merchant_id: 'text',
  merchant_name: 'text',
  category: 'text',
  list_price_savings_percentage: 'number',
  price_drop_percentage: 'number',
  ratings_count: 'number',
  extra_discount_amount: 'number',
  stacking_discount_percentage: 'number',
  lowest_price_3_months: 'flag',
  /** Which sizes the code covers; "all" covers every one. */
  promo_code_size_scope: 'text',
  sns_base_discount: 'text',
  sns_base_price: 'number',
  sns_coupon_value: 'text',
  last_verified_promo: 'text',
  promo_verifier_verified: 'flag',
  promo_verifier_verified_at: 'text',
  was_expired_deal: 'flag',
  expired_at: 'text',
  today_top_deals_position: 'number',
  all_sizes_available: 'flag',
  bought_past_month: 'number',
  relevance_score: 'number',
  lgbm_score: 'number',
  lgbm_b_score: 'number',
  lgbm_diversified_rank: 'number',
  lgbm_b_diversified_rank: 'number',
  input_commission: 'number',
  owed_per_sale_dollars: 'number',
  creator_commission_percentage: 'number',
  expected_revenue_per_click: 'number',
} as const satisfies Kinds;

/** Passed on by the main catalog alone. */
export const FROM_CATALOG = {
  /** The regular price as sent; what the shopper pays is `new_price`. */
  price: 'number',
  is_sponsored: 'flag',
  transformer_score: 'number',
  p_click: 'number',
  p_amazon: 'number',
  collab_commission_percentage: 'number',
  // Prices of the past months, as the catalog measured them.
  price_median_3_months: 'number',
  price_median_12_months: 'number',
  price_mean_3_months: 'number',
  price_mean_12_months: 'number',
  price_min_3_months: 'number',
  price_min_12_months: 'number',
  price_max_3_months: 'number',
  price_max_12_months: 'number',
  price_stddev_3_months: 'number',
  price_stddev_12_months: 'number',
  price_first_seen_timestamp: 'text',
  price_min_frequency_3_months: 'number',
  price_min_frequency_12_months: 'number',
} as const satisfies Kinds;

const PASSED_ON = { ...FROM_EVERY_SOURCE, ...FROM_AMAZON, ...FROM_CATALOG };

/** Makes the type check report the fields of a table that are missing in an object. */
type Named<Table> = Record<keyof Table, unknown>;
export type CatalogFields = Named<typeof FROM_AMAZON & typeof FROM_CATALOG>;

export type PassedOn = FieldsOf<typeof PASSED_ON>;

/** Every field that a transform reads. From those that are not passed on it works out fields of the record. */
export const SENT_FIELDS = {
  ...PASSED_ON,
  marketplace_id: 'text',
  currency: 'text',
  asin: 'text',
  parent_asin: 'text',
  /** The items table's name for `asin`. */
  product_id: 'text',
  smart_slug: 'text',
  is_custom: 'flag',
  product_url: 'text',
  title: 'text',
  brand: 'text',
  brand_name: 'text',
  subcategory: 'text',
  cta_text: 'text',
  list_price: 'number',
  retail_price: 'number',
  discounted_price: 'number',
  pessimistic_discounted_price: 'number',
  discount_percentage: 'number',
  price_drop_pct: 'number',
  requires_paid_shipping: 'flag',
  walmart_cash: 'cash',
  discounts: 'texts',
  codes: 'texts',
  coupon_value: 'text',
  has_coupon: 'flag',
  is_lightning_deal: 'flag',
  /** Quality badge labels. */
  badges: 'texts',
  is_amazon_choice: 'flag',
  is_bestseller: 'flag',
  is_good_deal: 'flag',
  is_popular: 'flag',
  is_brand_name: 'flag',
  bitwise_type: 'number',
  condition: 'text',
  created_at: 'time',
  expiry_date: 'text',
  variants: 'records',
  num_variations: 'number',
  variation_asins: 'texts',
  variation_pids: 'texts',
  size: 'text',
  color: 'text',
  material: 'text',
  available_sizes: 'texts',
  avg_rating: 'number',
  likes_count: 'number',
  comments_count: 'number',
  commission: 'number',
  external_provider_commission: 'number',
  external_provider_owed_per_sale: 'number',
  linked_retailers: 'texts',
  condition_offers: 'offers',
} as const satisfies Kinds;

type Flag = boolean | number | null;

/** A deal as the backend sends it, which may leave out any field or null it. */
export interface RawDeal extends Omit<
  FieldsOf<typeof SENT_FIELDS>,
  'is_lightning_deal' | 'is_amazon_choice'
> {
  is_lightning_deal?: Flag;
  is_amazon_choice?: Flag;
  variants?: RawDeal[] | null;
}

/** A deal of the main catalog: Amazon's in every market, and others that it serves in the same shape. */
export type BackendDeal = RawDeal;

/** As a catalog deal, with its commission under a name of its own and no price history. */
export type RemoteDeal = RawDeal;

/** A deal of the items table: of an item platform such as Walmart, or entered by hand for any retailer. */
export type WalmartDeal = RawDeal & { created_at?: string | null };

const KIND_OF = new Map(Object.entries(SENT_FIELDS).map(([field, kind]) => [field, KINDS[kind]]));

/** These fields, all undefined. The copy is what gives it a shape that engines copy quickly. */
export const blankOf = (table: Kinds): Record<string, undefined> => ({
  ...Object.fromEntries(Object.keys(table).map((field) => [field, undefined])),
});

const BLANK = blankOf(SENT_FIELDS);

/**
 * The same deal with every field that a deal can have; what it lacks, or has of the wrong kind, is undefined.
 *
 * The backend leaves out what it doesn't know, so that nearly every deal has another set of fields. Engines read
 * objects of many shapes ten times slower than objects of one (`npm run bench:catalog`).
 */
export function inOneShape<Raw extends RawDeal>(sent: Raw): Raw {
  const raw: Record<string, unknown> = { ...BLANK };
  for (const field in sent) {
    const kind = KIND_OF.get(field);
    if (kind) raw[field] = sent[field] === null ? null : ofKind(sent[field], kind);
  }
  return raw as Raw;
}
