import type { Href } from 'expo-router';
import { useTranslations } from 'use-intl';

import { ProfileBadgeShowcase, ProfileBadgeUnlocks } from '@/components/badges/profileBadges';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { ShoppingPreferencesIntro } from '@/components/preferences/ShoppingPreferencesIntro';
import { MembershipProfileOffers } from '@/components/promotions/MembershipProfileOffers';
import type { ProfilePromoItem } from '@/components/promotions/ProfilePromoCarousel';
import { TotalSavingsCard } from '@/components/savings/TotalSavingsCard';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { pushOnce } from '@/lib/navigation/moves';
import type { UserProfile } from '@/stores/user-profile-store';
import { IMAGE_URLS } from '@korvanta/constants';

/** What other features show between the header and the settings. None of it can take the tab along. */
export function Highlights({ profile }: { profile: UserProfile }) {
  const t = useTranslations('components.profile');
  const { features } = useMarketplaceCapabilities();
  const { track } = useAnalytics();
  function open(page: Href, event: string): void {
    if (pushOnce(page)) void track(event);
  }
  const openBadges = () => open('/badges', 'profile_clicked_badges');

  const invite: ProfilePromoItem = {
    id: 'invite',
    imageUrl: IMAGE_URLS.profileInvite,
    accessibilityLabel: t('referFriend.title'),
    testID: 'giveaway-card',
    onPress: () => open('/giveaway', 'profile_clicked_refer_friend'),
  };
  const rate: ProfilePromoItem = {
    id: 'rate',
    imageUrl: IMAGE_URLS.profileRate,
    accessibilityLabel: t('rateApp.title'),
    onPress: () => open('/rate-app', 'profile_clicked_rate_app_card'),
  };
  const cards = [...(features.giveaways ? [invite] : []), rate];

  return (
    <>
      <SectionErrorBoundary name="profile-badges">
        <ProfileBadgeShowcase profile={profile} onPress={openBadges} />
      </SectionErrorBoundary>
      <SectionErrorBoundary name="profile-savings">
        <TotalSavingsCard />
      </SectionErrorBoundary>
      {/* Each waits for its turn, so they come in this order. */}
      <SectionErrorBoundary name="profile-prompts">
        <ShoppingPreferencesIntro onContinue={() => pushOnce('/(profile)/shopping-preferences')} />
        <ProfileBadgeUnlocks onShowOff={openBadges} />
      </SectionErrorBoundary>
      <SectionErrorBoundary name="profile-offers">
        <MembershipProfileOffers items={cards} />
      </SectionErrorBoundary>
    </>
  );
}
