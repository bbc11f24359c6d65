import type { Market } from '@korvanta/marketplace';

export type Retailer = 'amazon' | 'walmart' | 'bestbuy' | 'ebay' | 'wayfair' | 'target' | 'custom';

/** How a saving is claimed, in the words of the `discounts` field. */
export type DiscountKind =
  | 'coupon'
  | 'promo_code'
  | 'affiliate_promo'
  | 'page_promo'
  | 'manual_promo'
  | 'lightning_deal'
  | 'extra_discount'
  | 'price_drop';

/** A deal as it goes over the wire, with what lists are searched and sorted by. */
export interface Deal {
  market: Market;
  retailer: Retailer;
  hash: string;
  /** Product id at the retailer; one deal has none. */
  productId: string;
  parentId: string;
  title: string;
  brand: string;
  knownBrand: boolean;
  category: string;
  aisle: string;
  subcategory: string;
  /** Within a subcategory of fashion. */
  kind?: string;
  price: number;
  listPrice: number;
  percentOff: number;
  discounts: DiscountKind[];
  codes: string[];
  subscribeAndSave: boolean;
  lowestPrice: boolean;
  amazonChoice: boolean;
  rating: number;
  ratingsCount: number;
  /** Orders the recommended lists; higher comes first. */
  score: number;
  condition: 'new' | 'renewed';
  sizes: string[];
  /** Other sizes and colours of the product. */
  variantCount: number;
  /** The variants themselves, where they are not made up from the deal. */
  variants?: Deal[];
  addedAt: number;
  /** Null for a deal without an end. */
  endsAt: number | null;
  wire: WireDeal;
}

export type WireDeal = Record<string, unknown> & { deal_hash: string; asin?: string | null };
