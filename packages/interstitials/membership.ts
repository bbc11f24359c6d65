import { parseAddress } from '@korvanta/utils/webAddress';

import type { InterstitialConfigItem, InterstitialFrequency, SectionKey } from './rules';

export type Membership = 'amazon_prime' | 'walmart_plus';
export type MembershipPlacementName = 'seasonal' | SectionKey;

export interface MembershipPlacementOffer {
  id: string;
  membership: Membership;
  url: string;
  title?: string;
  action?: string;
}

export interface MembershipPlacement {
  offer: MembershipPlacementOffer;
  // Between deals.
  frequency?: InterstitialFrequency;
  maxPerSession?: number;
  priority?: number;
  // In the seasonal rail.
  format?: string;
  index?: number;
}

/** The offers of one account. */
export interface MembershipDelivery {
  accountId: string;
  expiresAt: number;
  seasonal?: MembershipPlacement;
  interstitials?: Partial<Record<SectionKey, MembershipPlacement>>;
}

export const membershipOfferKey = (accountId: string, offerId: string) => `${accountId}:${offerId}`;

export function isHttpsOfferUrl(address: string | null | undefined): boolean {
  const url = parseAddress(address ?? '');
  return url?.protocol === 'https:' && !!url.hostname && !url.username && !url.password;
}

export const isValidMembershipPlacementOffer = (offer: MembershipPlacementOffer | undefined): boolean =>
  !!offer?.id && ['amazon_prime', 'walmart_plus'].includes(offer.membership) && isHttpsOfferUrl(offer.url);

export function selectMembershipPlacement(
  delivery: MembershipDelivery | null | undefined,
  accountId: string | undefined,
  name: MembershipPlacementName,
  dismissed: readonly string[],
  now = Date.now(),
): MembershipPlacement | undefined {
  if (!accountId || delivery?.accountId !== accountId) return undefined;
  if (!Number.isFinite(delivery.expiresAt) || delivery.expiresAt <= now) return undefined;
  const placement = name === 'seasonal' ? delivery.seasonal : delivery.interstitials?.[name];
  if (!placement || !isValidMembershipPlacementOffer(placement.offer)) return undefined;
  return dismissed.includes(membershipOfferKey(accountId, placement.offer.id)) ? undefined : placement;
}

const isCount = (value: number) => Number.isInteger(value) && value > 0;

const isValidFrequency = (frequency: InterstitialFrequency) =>
  frequency.strategy === 'fixed'
    ? isCount(frequency.everyN)
    : frequency.strategy === 'range' &&
      isCount(frequency.min) &&
      isCount(frequency.max) &&
      frequency.max >= frequency.min;

export function membershipInterstitialConfig(
  delivery: MembershipDelivery | null | undefined,
  accountId: string | undefined,
  section: SectionKey,
  dismissed: readonly string[],
  now = Date.now(),
): InterstitialConfigItem | undefined {
  const placement = selectMembershipPlacement(delivery, accountId, section, dismissed, now);
  if (!placement || !accountId) return undefined;
  const { offer, frequency, maxPerSession = 0, priority = NaN } = placement;
  if (!frequency || !isValidFrequency(frequency) || !Number.isFinite(priority)) return undefined;
  if (maxPerSession !== -1 && !isCount(maxPerSession)) return undefined;
  const deliveryKey = membershipOfferKey(accountId, offer.id);
  return {
    section,
    type: 'membership',
    enabled: true,
    typeConfig: {},
    deliveryKey,
    frequency,
    maxPerSession,
    priority,
  };
}
