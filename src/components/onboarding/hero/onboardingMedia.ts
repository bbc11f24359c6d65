import type { ComponentType } from 'react';

import type { HeroProps } from './heroParts';
import { NotificationsHero } from './NotificationsHero';
import { PromoCodeHero } from './PromoCodeHero';
import { SearchHero } from './SearchHero';
import { TopDealsHero } from './TopDealsHero';
import { TutorialBottomSheetIndex } from '../refreshed/tutorialSlides';
import type { Film } from '../shared/OnboardingVideo';

export type OnboardingMedia = Film | { Hero: ComponentType<HeroProps> };

export const ONBOARDING_MEDIA: Partial<Record<TutorialBottomSheetIndex, OnboardingMedia>> = {
  [TutorialBottomSheetIndex.Welcome]: {
    video: require('../../../../assets/videos/onboarding-welcome-loop.mp4'),
    poster: require('../../../../assets/images/onboarding/welcome-full-sept22.png'),
  },
  [TutorialBottomSheetIndex.Features]: { Hero: TopDealsHero },
  [TutorialBottomSheetIndex.PromoCodes]: { Hero: PromoCodeHero },
  [TutorialBottomSheetIndex.Search]: { Hero: SearchHero },
  [TutorialBottomSheetIndex.Notifications]: { Hero: NotificationsHero },
  [TutorialBottomSheetIndex.Referrals]: {
    video: require('../../../../assets/videos/onboarding-referrals-loop.mp4'),
    poster: require('../../../../assets/images/onboarding/referrals.png'),
  },
};
