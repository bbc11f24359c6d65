import { DEFAULT_WALMART_CASH_COPY } from './claimGuide';
import type { ClaimedDeal } from './dealClass';
import { getDiscountTypes, type DiscountedDeal } from './dealPricing';
import { isWalmartDeal } from './dealRetailer';
import type { ProductDeal } from './productDeal';

type InstructedDeal = ClaimedDeal & DiscountedDeal & Partial<Pick<ProductDeal, 'custom_text'>>;

/** What the shopper has to do for the discount, in short phrases. */
export function generateDealInstructions(
  deal: InstructedDeal,
  walmartCashSummary = DEFAULT_WALMART_CASH_COPY.summary,
): string[] {
  const { hasCoupon, hasPromoCode, hasLightning, hasSubscribe } = getDiscountTypes(deal);
  const applyCode = hasPromoCode && 'Apply Promo Code';
  if (isWalmartDeal(deal)) {
    const paysCash = (deal.walmart_cash?.amount ?? 0) > 0;
    return phrases(paysCash ? walmartCashSummary : hasCoupon && 'Apply Extra Savings', applyCode);
  }
  const subscribe = deal.sns_coupon_value
    ? 'Apply Subscribe and Save and Clip S&S Coupon'
    : 'Apply Subscribe and Save';
  return phrases(
    hasCoupon && !deal.sns_coupon_value && 'Clip the Coupon',
    applyCode,
    hasLightning && 'Claim Lightning Deal',
    hasSubscribe && subscribe,
  );
}

const phrases = (...parts: (string | false)[]) => parts.filter((part) => part !== false);

/** The instructions in one line: those written by hand for this deal, else the generated phrases. */
export function getDealInstructionText(deal: InstructedDeal, walmartCashSummary?: string): string | null {
  if (deal.custom_text) return deal.custom_text;
  const parts = generateDealInstructions(deal, walmartCashSummary);
  const last = parts.pop();
  if (last === undefined) return null;
  return parts.length > 0 ? `${parts.join(', ')} and ${last}` : last;
}
