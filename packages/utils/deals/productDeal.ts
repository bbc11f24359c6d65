import type { ConditionOffer, MoneyContext, WalmartCash } from './dealParts';
import type { PassedOn } from './sentFields';

export type { ConditionOffer, MoneyContext, ProductEditorial, WalmartCash } from './dealParts';

/** How the catalog names the kinds of discount on a deal; it may send kinds that this app doesn't know yet. */
export type DiscountKind =
  | 'lightning_deal'
  | 'coupon'
  | 'promo_code'
  | 'affiliate_promo'
  | 'page_promo'
  | 'manual_promo'
  | 'extra_discount'
  | 'price_drop'
  | (string & {});

/**
 * The one deal record of the app. Its JSON is posted to the backend and kept on the device, so the field
 * names stay as they are, and an absent field (undefined) stays apart from one that is null. A fresh record
 * names all its fields, absent ones too: records of one shape are several times faster to make and to read.
 *
 * What the backend sends and the app passes on as it is stands in `sentFields.ts`; below is what the app works out.
 *
 * Prices are numbers in the major unit of `currency`, percentages run from 0 to 100.
 */
export interface ProductDeal extends MoneyContext, PassedOn {
  // Identity and market
  /** Identity in lists: the product id. Empty when the catalog names none; `getDealKey` then finds another. */
  id: string;
  /** Product id at the retailer: the ASIN at Amazon, the item number elsewhere. Empty when there is none. */
  asin: string;
  parent_asin?: string | null;
  smart_slug?: string | null;
  /** Entered by hand, for any retailer. */
  is_custom?: boolean | null;
  product_url?: string | null;

  // Text and media
  title: string;
  summarized_title: string;
  brand?: string;
  sub_category?: string;
  cta_text?: string;

  // Prices
  retail_price?: number | null;
  list_price?: number | null;
  new_price?: number | null;
  discounted_price?: number | null;
  percentage?: number | null;
  requires_paid_shipping?: boolean;
  walmart_cash?: WalmartCash;

  // Discounts and promotions
  discounts: DiscountKind[];
  codes: string[];
  coupon_value?: string;
  is_clip_coupon: boolean;
  is_lightning: boolean;

  // Flags and badges
  quality_badges: string[];
  is_amazon_choice: boolean;
  is_bestseller: boolean;
  is_good_deal: boolean;
  is_popular?: boolean;
  is_hot?: boolean;
  is_name_brand?: boolean | null;
  is_manual: boolean;
  /** Bit set of deal types, see `isManualDealBitwise`. */
  bitwise_type: number;
  condition?: string;

  // Times. A record that has been through JSON carries the dates as text.
  added_at?: string | null;
  start_time?: Date | string | null;
  end_time?: Date | string | null;

  // Variants and product attributes
  variants?: ProductDeal[];
  num_variations?: number | null;
  variations_list?: string[] | null;
  size?: string;
  color?: string;
  material?: string;
  available_sizes?: string[];

  // Ratings and community counts
  /** Average rating from 0 to 5. */
  score?: number | null;
  likes_count?: number;
  comments_count?: number;

  // Commissions
  commission?: number | null;
  external_provider_commission?: number | null;
  external_provider_owed_per_sale?: number | null;

  // Other retailers and other buying options
  linked_retailers?: string[];
  condition_offers?: ConditionOffer[];

  // What the app adds to a record that it shows; the catalog's deals come without these.
  isExpired?: boolean;
  /** The ranking arm of the explore feed that the deal came in. */
  explore_variant?: string;
  promo_spotlight_id?: string | number | null;
  product_id?: string | null;
  description?: string | null;
  merchant?: string | null;
  rating?: number | null;
}
