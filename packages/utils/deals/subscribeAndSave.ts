import type { ProductDeal } from './productDeal';

/** Takes the Subscribe & Save offer off each of the deals, in place: for lists that were asked to have none. */
export function stripSubscribeAndSave(deals: ProductDeal[]): void {
  for (const deal of deals) {
    delete deal.sns_base_price;
    deal.sns_base_discount = '';
    deal.sns_coupon_value = '';
  }
}
