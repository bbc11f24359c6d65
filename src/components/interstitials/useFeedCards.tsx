import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { useMayAskForReview } from '@/components/trustpilot/reviewAudience';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { reportSponsoredExploreView } from '@/lib/interstitials/sponsoredBooking';
import { useGiveawayConfig } from '@/stores/app-config-store';
import type { ExploreFeedBooking } from '@korvanta/interstitials/exploreFeed';
import type { InterstitialConfigItem, SocialTypeConfig } from '@korvanta/interstitials/rules';
import { getActiveSocialPosts } from '@korvanta/interstitials/socialPosts';

import { FeedCard } from './cards/FeedCard';
import type { FeedCardRow } from './feedCardRows';
import { useExploreInterstitials } from './rules/useExploreInterstitials';
import { useInterstitialConfig } from './rules/useInterstitialConfig';
import { usePlacementMap } from './rules/usePlacementMap';

interface FeedCardOptions {
  /** The home feed; the top tab, whose cards fill the slide that they are put in; or any other list. */
  section: 'mobile:explore' | 'mobile:top50' | 'mobile:deals';
  dealCount: number;
  /** Chooses the hot deals. */
  category?: string;
  withMembership?: boolean;
}

/**
 * The cards between a feed's deals, in rising order: `withCards` puts them among its rows, `countSeenCards`
 * counts them. A card that would draw nothing has no row, and so is never counted.
 */
export function useFeedCards({
  section,
  dealCount,
  category = '',
  withMembership,
}: FeedCardOptions): FeedCardRow[] {
  const analytics = useAnalytics();
  const navigation = useNavigation();
  const { features } = useMarketplaceCapabilities();
  const giveaway = useGiveawayConfig();
  const mayAskForReview = useMayAskForReview();
  const [reported] = useState(() => new Set<string>());
  const [dismissedReviews, setDismissedReviews] = useState<readonly number[]>([]);
  const isHome = section === 'mobile:explore';
  const isSlides = section === 'mobile:top50';

  const rules = useInterstitialConfig(section, withMembership);
  const { placements, commitPosition } = usePlacementMap(section, rules, dealCount);
  const offersHotDeals = !isSlides && features.interstitials && (!isHome || features.top_deals);
  const hotDeals = useExploreInterstitials({
    category,
    disabled: !offersHotDeals || !rules.some(({ type }) => type === 'hotdeals'),
  });

  function draws(position: number, { type, typeConfig }: InterstitialConfigItem): boolean {
    if (isHome && !features.giveaways) return type === 'explore-feed';
    switch (type) {
      case 'instagram':
      case 'tiktok':
        return !!typeConfig && getActiveSocialPosts(typeConfig as SocialTypeConfig).length > 0;
      case 'giveaway':
        return (
          !!giveaway.imageUrl &&
          !Number.isNaN(Date.parse(giveaway.drawDate ?? '')) &&
          (isHome || !!giveaway.showInterstitial)
        );
      case 'trustpilot':
        return (
          mayAskForReview && (isSlides ? !dismissedReviews.includes(position) : dismissedReviews.length === 0)
        );
      case 'hotdeals':
        return offersHotDeals && hotDeals.length > 0;
      default:
        return type === 'explore-feed' || type === 'membership';
    }
  }

  return placements
    .filter(([position, rule]) => draws(position, rule))
    .map(([position, rule]) => {
      const key = [rule.type, rule.deliveryKey, position].filter(Boolean).join('-');
      return {
        _type: 'card',
        key,
        position,
        element: (
          <SectionErrorBoundary key={key} name={rule.type}>
            <FeedCard
              rule={rule}
              position={position}
              giveaway={giveaway}
              hotDeals={hotDeals}
              category={category}
              reported={reported}
              onDismissReview={() => setDismissedReviews((positions) => [...positions, position])}
            />
          </SectionErrorBoundary>
        ),
        onSeen() {
          // A list in a background tab also reports its rows as seen.
          if (!navigation.isFocused()) return;
          if (rule.type !== 'explore-feed') return commitPosition(position, rule);
          const card = rule.typeConfig as ExploreFeedBooking;
          reportSponsoredExploreView({ card, position }, reported, (event, properties) =>
            analytics.track(event, properties),
          );
        },
      };
    });
}
