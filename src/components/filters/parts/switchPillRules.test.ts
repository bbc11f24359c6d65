import { type FilterInput, mergeFiltersWithDefaults } from '@korvanta/utils/deals/filterState';

import { type SwitchPillRules, switchPillsOf } from './switchPillRules';

const APPLIED = { brandName: 'Oskelle', expiredAt: 3, percentageOff: 20, lowestPrice3Months: true };

test.each<[FilterInput, SwitchPillRules, string]>([
  [APPLIED, {}, 'promo_codes_only'],
  [
    APPLIED,
    { pinsApplied: true },
    'brand_name_clear end_date_clear discount_clear promo_codes_only cheapest_in_3_months',
  ],
  [
    APPLIED,
    { pinsApplied: true, isBrandSearch: true, locks: { expiredAt: true } },
    'discount_clear cheapest_in_3_months',
  ],
  [{}, { locks: { specialOffers: true } }, 'cheapest_in_3_months'],
  [{}, { hidesPromoCodes: true, offersLowPrice: true, marketVerifiesLowPrice: false }, ''],
])('the pills of %j under %j', (filters, rules, types) => {
  const pills = switchPillsOf(mergeFiltersWithDefaults(filters), { marketVerifiesLowPrice: true, ...rules });
  expect(pills.map(({ type }) => type).join(' ')).toBe(types);
});
