/*
 * Checks which experiment arm applies, what events and exposures report of it, and when a reloaded
 * deal keeps the attribution it was served with. The cases need no mocks, since the functions work
 * only on their arguments.
 */
import {
  preserveRetailerMixAttribution,
  resolveRetailerMixVariant,
  retailerMixAnalytics,
  retailerMixExposure,
} from './retailerMix';

// An lgbm value of true or any string takes precedence over the mix, while false and undefined
// leave it running. A flag value outside the known arms, such as "half", gives no arm.
test.each([
  ['amazon_only', undefined, undefined, 'amazon_only'],
  ['amazon_only', undefined, false, 'amazon_only'],
  ['amazon_only', undefined, true, undefined],
  ['amazon_only', undefined, 'lgbm_b', undefined],
  ['amazon_only', 'anything', undefined, undefined],
  ['half', undefined, undefined, undefined],
])('flag %p beside the ranking tests %p and %p gives %p', (flag, personalization, lgbm, arm) =>
  expect(resolveRetailerMixVariant(flag, personalization, lgbm)).toBe(arm),
);

test('events and exposures name the arm that a deal was served under', () => {
  const deal = { ranking_signals: { retailer_mix_variant: 'non_amazon_10', slate_id: 's1' } };
  const plain = { ranking_signals: { retailer_mix_variant: 'half' } };
  expect(retailerMixAnalytics(deal)).toEqual({ retailer_mix_variant: 'non_amazon_10', feed_slate_id: 's1' });
  expect(retailerMixAnalytics(plain)).toEqual({});
  expect(retailerMixExposure([deal, plain])).toEqual({
    $feature_flag: 'retailer-mix-testing',
    $feature_flag_response: 'non_amazon_10',
  });
  // Only the first deal of the page is consulted, so an arm further down reports nothing.
  expect(retailerMixExposure([plain, deal])).toBeUndefined();
});

const fresh = { deal_hash: 'A', platform: null, ranking_signals: { slate_id: 'fresh' }, is_sponsored: false };

test.each([
  ['an arm', { retailer_mix_variant: 'control' }, {}, true],
  ['a top-50 arm', { top50_variant: 'ctr' }, {}, true],
  ['a paid placement', { sponsored_placement_id: 5 }, {}, true],
  ['nothing to keep', { slate_id: 'served' }, {}, false],
  ['another deal', { retailer_mix_variant: 'control' }, { deal_hash: 'B' }, false],
  ['another shop', { retailer_mix_variant: 'control' }, { platform: 'ebay' }, false],
])('a refreshed deal keeps how it was served: %s', (_, ranking_signals, other, isKept) => {
  const deal = preserveRetailerMixAttribution(fresh, { ...fresh, ...other, ranking_signals });
  // Only a paid placement turns the flag on; the other kept rows retain the fresh deal's false.
  // The signals are replaced whole, not merged, so the slate id "fresh" disappears from kept
  // deals.
  const is_sponsored = 'sponsored_placement_id' in ranking_signals;
  expect(deal).toEqual(isKept ? { ...fresh, ranking_signals, is_sponsored } : fresh);
});
