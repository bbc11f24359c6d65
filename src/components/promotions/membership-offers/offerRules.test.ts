import type { MembershipAnswer, ShoppingPreferences } from '@/lib/preferences/shoppingPreferences';
import type { PromotionalPopup } from '@korvanta/popup-logic';

import { isMembershipOfferEligible } from './offerRules';

const NOW = '2026-03-01T00:00:00Z';
const OFFER: PromotionalPopup = {
  id: 'a',
  type: 'promotional',
  title: '',
  audience: 'all',
  display_frequency: 'once',
  is_active: true,
  platforms: ['native_profile'],
  membership_offer: 'amazon_prime',
  cta_action: 'external',
  cta_url: 'https://shop.test/prime',
};

test.each<[string, Partial<PromotionalPopup>, MembershipAnswer, boolean]>([
  ['starting now', { start_date: NOW }, 'no', true],
  ['ending now', { end_date: NOW }, 'no', false],
  ['for who is not sure', {}, 'not_sure', false],
  ['of the other membership', { membership_offer: 'walmart_plus' }, 'no', false],
  ['with a plain link', { cta_url: 'http://shop.test' }, 'no', false],
  ['also meant for the web', { platforms: ['native_profile', 'web'] }, 'no', false],
  ['behind a flag that is off', { posthog_feature_flag: 'offer' }, 'no', false],
  ['that was dismissed', { id: 'gone' }, 'no', false],
])('an offer %s', (_, details, answer, isEligible) => {
  const preferences: ShoppingPreferences = {
    version: 1,
    stores: null,
    memberships: { status: 'answered', updatedAt: 1, value: { amazon_prime: answer, walmart_plus: 'yes' } },
  };
  expect(
    isMembershipOfferEligible(
      { ...OFFER, ...details },
      preferences,
      { id: 'u' },
      () => false,
      new Set(['gone']),
      Date.parse(NOW),
    ),
  ).toBe(isEligible);
});
