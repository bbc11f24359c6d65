import { StyleSheet, View } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { TrustPilotInterstitialCard } from '@/components/trustpilot/TrustPilotInterstitialCard';
import type { GiveawayConfig } from '@/stores/app-config-store';
import type { ExploreFeedBooking } from '@korvanta/interstitials/exploreFeed';
import type { InterstitialConfigItem, SocialTypeConfig } from '@korvanta/interstitials/rules';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { MembershipPlacementCard } from '../MembershipPlacementCard';
import { SponsoredExploreCard } from '../sponsored-explore-card';
import { ExploreInterstitialsCard } from './ExploreInterstitialsCard';
import { GiveawayInterstitialCard } from './GiveawayInterstitialCard';
import { SocialInterstitialCard } from './SocialInterstitialCard';

interface FeedCardProps {
  rule: InterstitialConfigItem;
  position: number;
  giveaway: GiveawayConfig;
  hotDeals: readonly ProductDeal[];
  category: string;
  /** The cards that were reported as shown. The list mounts a card again whenever the shopper scrolls back to it. */
  reported: Set<string>;
  onDismissReview: () => void;
}

/** The card of a rule, framed as a row of a list or as a slide of the top tab. */
export function FeedCard({
  rule,
  position,
  giveaway,
  hotDeals,
  category,
  reported,
  onDismissReview,
}: FeedCardProps) {
  const { type, section, typeConfig } = rule;
  const isSlide = section === 'mobile:top50';
  const shared = {
    section,
    variant: isSlide ? 'large' : 'single',
    isFirstShown(post = '') {
      const name = [type, position, post].join(':');
      return !reported.has(name) && !!reported.add(name);
    },
  } as const;
  if (type === 'membership')
    return <MembershipPlacementCard placement={section} variant={isSlide ? 'large' : 'compact'} />;

  return (
    <View testID={`feed-card-${type}`} style={isSlide ? styles.slide : styles.row}>
      {(type === 'instagram' || type === 'tiktok') && (
        <View style={isSlide ? styles.fill : styles.social}>
          <SocialInterstitialCard
            {...shared}
            config={typeConfig as SocialTypeConfig}
            seed={String(position)}
          />
        </View>
      )}
      {type === 'giveaway' && <GiveawayInterstitialCard {...shared} giveawayConfig={giveaway} />}
      {type === 'trustpilot' && <TrustPilotInterstitialCard {...shared} onDismiss={onDismissReview} />}
      {type === 'hotdeals' && <ExploreInterstitialsCard preloadedItems={hotDeals} category={category} />}
      {type === 'explore-feed' && (
        <SponsoredExploreCard card={typeConfig as ExploreFeedBooking} position={position} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Its top line lies on the line of the row above.
  row: {
    marginTop: -1,
    padding: 14,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: greys.line,
    backgroundColor: '#fff',
  },
  slide: { flex: 1, paddingHorizontal: 16, paddingVertical: 8 },
  fill: { flex: 1 },
  social: { height: 280 },
});
