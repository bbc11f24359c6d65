import type { ShoppingPreferences } from '@/lib/preferences/shoppingPreferences';
import { isHttpsOfferUrl, type Membership } from '@korvanta/interstitials/membership';
import { matchesAudience, type PromotionalPopup } from '@korvanta/popup-logic';

export type MembershipOffer = PromotionalPopup & { membership_offer: Membership; cta_url: string };

const answerFor = ({ memberships }: ShoppingPreferences, membership: Membership) =>
  memberships?.status === 'answered' ? memberships.value[membership] : null;

export const membershipTraits = (preferences: ShoppingPreferences) => ({
  shopping_memberships_status: preferences.memberships?.status ?? 'unanswered',
  shopping_memberships_updated_at: preferences.memberships?.updatedAt ?? null,
  shopping_amazon_prime: answerFor(preferences, 'amazon_prime'),
  shopping_walmart_plus: answerFor(preferences, 'walmart_plus'),
  membership_offer_amazon_prime_eligible: answerFor(preferences, 'amazon_prime') === 'no',
  membership_offer_walmart_plus_eligible: answerFor(preferences, 'walmart_plus') === 'no',
});

/** An offer is for the profile alone, and only for who has said that they are no member. */
export function isMembershipOfferEligible(
  row: PromotionalPopup,
  preferences: ShoppingPreferences,
  user: { id: string; created_at?: string } | null,
  isFlagOn: (key: string) => boolean,
  dismissed: ReadonlySet<string>,
  now = Date.now(),
): row is MembershipOffer {
  if (!user || !row.membership_offer || row.type !== 'promotional' || !row.is_active) return false;
  const isOn = (platform: string) => row.platforms.includes(platform);
  return (
    isOn('native_profile') &&
    !isOn('native') &&
    !isOn('web') &&
    row.cta_action === 'external' &&
    isHttpsOfferUrl(row.cta_url) &&
    !dismissed.has(row.id) &&
    (!row.start_date || Date.parse(row.start_date) <= now) &&
    (!row.end_date || Date.parse(row.end_date) > now) &&
    answerFor(preferences, row.membership_offer) === 'no' &&
    matchesAudience(row.audience, user.created_at, user.id, row.test_user_ids) &&
    (!row.posthog_feature_flag || isFlagOn(row.posthog_feature_flag))
  );
}

export const membershipOfferAttribution = (row: PromotionalPopup) => ({
  popup_id: row.id,
  membership: row.membership_offer ?? null,
  placement: 'profile',
  cta_action: 'external',
  cta_url: row.cta_url,
  answer_source: 'onboarding_shopping_preferences_v1',
});
