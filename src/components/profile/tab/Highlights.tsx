import { useTranslations } from 'use-intl';

import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { MembershipProfileOffers } from '@/components/promotions/MembershipProfileOffers';
import type { ProfilePromoItem } from '@/components/promotions/ProfilePromoCarousel';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import type { UserProfile } from '@/stores/user-profile-store';
import { IMAGE_URLS } from '@korvanta/constants';

import { BadgeShowcase, BadgeUnlockSheet, SavingsCard, ShoppingPreferencesIntro } from '../slots';
import { useOpenPage } from './useOpenPage';

/** What other features show between the header and the settings. None of it can take the tab along. */
export function Highlights({ profile }: { profile: UserProfile }) {
  const t = useTranslations('components.profile');
  const { features } = useMarketplaceCapabilities();
  const openPage = useOpenPage();
  const openBadges = () => void runWithNavigationLock(() => openPage('/badges', 'profile_clicked_badges'));

  const invite: ProfilePromoItem = {
    id: 'invite',
    imageUrl: IMAGE_URLS.profileInvite,
    accessibilityLabel: t('referFriend.title'),
    testID: 'giveaway-card',
    onPress: () => runWithNavigationLock(() => openPage('/giveaway', 'profile_clicked_refer_friend')),
  };
  const rate: ProfilePromoItem = {
    id: 'rate',
    imageUrl: IMAGE_URLS.profileRate,
    accessibilityLabel: t('rateApp.title'),
    onPress: () => runWithNavigationLock(() => openPage('/rate-app', 'profile_clicked_rate_app_card')),
  };
  const cards = [...(features.giveaways ? [invite] : []), rate];

  return (
    <>
      <SectionErrorBoundary name="profile-badges">
        <BadgeShowcase profile={profile} onPress={openBadges} />
      </SectionErrorBoundary>
      <SectionErrorBoundary name="profile-savings">
        <SavingsCard />
      </SectionErrorBoundary>
      <SectionErrorBoundary name="profile-prompts">
        <ShoppingPreferencesIntro onContinue={() => openPage('/(profile)/shopping-preferences')} />
        <BadgeUnlockSheet onShowOff={openBadges} />
      </SectionErrorBoundary>
      <SectionErrorBoundary name="profile-offers">
        <MembershipProfileOffers items={cards} />
      </SectionErrorBoundary>
    </>
  );
}
