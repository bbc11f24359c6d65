import type { Membership } from '@korvanta/interstitials/membership';

export const membershipOfferIllustrations: Record<Membership, number> = {
  amazon_prime: require('../../../assets/images/membership-offers/prime.png'),
  walmart_plus: require('../../../assets/images/membership-offers/walmart.png'),
};
