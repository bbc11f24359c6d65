import type { FilterLocks } from '@korvanta/filter-locks';
import { type FilterState, isPromoCodesOnly, togglePromoCodesOnly } from '@korvanta/utils/deals/filterState';

/** The pills that change a filter in place, named as their presses are reported. */
export type SwitchPillType =
  | 'brand_name_clear'
  | 'amazons_choice'
  | 'end_date_clear'
  | 'discount_clear'
  | 'promo_codes_only'
  | 'cheapest_in_3_months';

interface SwitchPill {
  type: SwitchPillType;
  isOn: boolean;
  /** What a press writes. */
  change: Partial<FilterState>;
}

export interface SwitchPillRules {
  locks?: FilterLocks;
  /** Filters that are applied get a pill, to be seen and cleared. */
  pinsApplied?: boolean;
  isBrandSearch?: boolean;
  hidesPromoCodes?: boolean;
  offersLowPrice?: boolean;
  marketVerifiesLowPrice?: boolean;
}

/** The pills that a row shows, in their order. */
export function switchPillsOf(values: FilterState, rules: SwitchPillRules): SwitchPill[] {
  const { locks, pinsApplied, isBrandSearch } = rules;
  const { specialOffers, lowestPrice3Months: isLowPrice } = values;
  const pills: SwitchPill[] = [];
  const pin = (type: SwitchPillType, isApplied: boolean, change: Partial<FilterState>) => {
    if (pinsApplied && isApplied) pills.push({ type, isOn: true, change });
  };

  pin('brand_name_clear', !isBrandSearch && values.brandName !== '', { brandName: '' });
  pin('amazons_choice', values.isAmazonChoice, { isAmazonChoice: false });
  pin('end_date_clear', !locks?.expiredAt && values.expiredAt !== 0, { expiredAt: 0 });
  pin('discount_clear', values.percentageOff > 0, { percentageOff: 0 });
  if (!isBrandSearch && !locks?.specialOffers && !rules.hidesPromoCodes) {
    const change = { specialOffers: togglePromoCodesOnly(specialOffers) };
    pills.push({ type: 'promo_codes_only', isOn: isPromoCodesOnly(specialOffers), change });
  }
  const wantsLowPrice =
    isBrandSearch || locks?.specialOffers || rules.offersLowPrice || (pinsApplied && isLowPrice);
  if (wantsLowPrice && rules.marketVerifiesLowPrice) {
    pills.push({
      type: 'cheapest_in_3_months',
      isOn: isLowPrice,
      change: { lowestPrice3Months: !isLowPrice },
    });
  }
  return pills;
}
