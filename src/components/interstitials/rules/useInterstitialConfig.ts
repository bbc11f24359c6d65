import { useQuery } from '@tanstack/react-query';

import { useHasPassed } from '@/hooks/useHasPassed';
import { useMarketplaceCapabilities, useSelectedMarket } from '@/hooks/useMarketplace';
import { useMembershipDelivery } from '@/hooks/useMembershipPlacement';
import { interstitialRulesQuery } from '@/lib/interstitials/rulesQuery';
import { sponsoredBookingQuery } from '@/lib/interstitials/sponsoredBooking';
import { queryClient } from '@/lib/queryClient';
import { exploreFeedConfig, hasExploreFeed } from '@korvanta/interstitials/exploreFeed';
import { membershipInterstitialConfig } from '@korvanta/interstitials/membership';
import type { InterstitialConfigItem, SectionKey } from '@korvanta/interstitials/rules';

/** The live booking of the selected market, until the very moment at which it ends. */
export function useExploreFeedCard(isWanted: boolean) {
  const market = useSelectedMarket();
  const enabled = isWanted && hasExploreFeed(market);
  const { data: card } = useQuery({ ...sponsoredBookingQuery(market), enabled }, queryClient);
  const hasEnded = useHasPassed(Date.parse(card?.ends_at ?? ''));
  return enabled && !hasEnded ? card : undefined;
}

/** The backend's rules that the market allows, then those made on the device. */
export function useInterstitialConfig(section: SectionKey, withMembership = false): InterstitialConfigItem[] {
  const { giveaways } = useMarketplaceCapabilities().features;
  const { data } = useQuery(interstitialRulesQuery(section), queryClient);
  const { delivery, accountId, dismissed } = useMembershipDelivery();
  const booking = useExploreFeedCard(section === 'mobile:explore');

  const allowed = (data?.rules ?? []).filter(
    ({ type }) => type !== 'membership' && type !== 'explore-feed' && (giveaways || type !== 'giveaway'),
  );
  const membership = withMembership
    ? membershipInterstitialConfig(delivery, accountId, section, dismissed)
    : undefined;
  return allowed.concat(membership ?? [], exploreFeedConfig(booking, section) ?? []);
}
