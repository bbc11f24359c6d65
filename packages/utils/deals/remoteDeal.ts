/*
 * Turns a remote source's deal into the app's record by running it through the catalog conversion
 * and then overwriting the fields that differ. Variants are held back from that conversion and
 * converted here by recursion, each with its parent's record as money context.
 */
import { backendDealToProductDeal } from './catalogDeal';
import { recordsOf } from './dealFields';
import { toDealDate } from './dealTime';
import type { MoneyContext, ProductDeal } from './productDeal';
import { blankOf, FROM_CATALOG, inOneShape, type RemoteDeal } from './sentFields';

/** What only the main catalog tells. */
const CATALOG_ONLY = { ...blankOf(FROM_CATALOG), likes_count: undefined, comments_count: undefined };

/** A deal of a remote source as the app's record. */
export function transformRemoteDealToProductDeal(raw: RemoteDeal): ProductDeal {
  return remoteDealToProductDeal(raw);
}

/** `parent` is the money of the deal that this one is a variant of. */
function remoteDealToProductDeal(sent: RemoteDeal, parent?: MoneyContext): ProductDeal {
  const raw = inOneShape(sent);
  const deal = backendDealToProductDeal({ ...raw, variants: null }, parent);
  const variants = recordsOf(raw.variants);
  // With || rather than ??, a pessimistic price of 0 gives way to the discounted price just as
  // null does.
  const payPrice = raw.pessimistic_discounted_price || raw.discounted_price;

  // Later sources win, even where they hold undefined: the blanks overwrite converted values, then
  // the literal overwrites both. Variants are mapped while the arguments are evaluated, so they
  // see the parent as the catalog conversion left it, before these overrides.
  return Object.assign(deal, CATALOG_ONLY, {
    deal_hash: raw.deal_hash || null,
    is_custom: raw.is_custom,
    product_url: raw.product_url,
    retail_price: raw.price,
    list_price: raw.list_price,
    new_price: payPrice,
    discounted_price: payPrice,
    lowest_price_3_months: Boolean(raw.lowest_price_3_months),
    is_bestseller: raw.is_bestseller || false,
    is_good_deal: raw.is_good_deal || false,
    is_name_brand: raw.is_brand_name || false,
    added_at: raw.created_at,
    start_time: toDealDate(raw.created_at),
    variants: variants.length ? variants.map((variant) => remoteDealToProductDeal(variant, deal)) : undefined,
    variations_list: null,
    ratings_count: raw.ratings_count || 0,
    bought_past_month: raw.bought_past_month || 0,
    commission: raw.commission,
    external_provider_commission: raw.external_provider_commission,
    external_provider_owed_per_sale: raw.external_provider_owed_per_sale,
  });
}
