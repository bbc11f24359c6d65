import type { useTranslations } from 'use-intl';

import { DEFAULT_ONBOARDING_SLIDES, type OnboardingSlideSwitches } from '../onboardingArms';
import type { TutorialSlide } from '../shared/tutorialSlide';

/** Identities, not positions. */
export enum TutorialBottomSheetIndex {
  Welcome = 0,
  Features = 1,
  PromoCodes = 2,
  Notifications = 3,
  Referrals = 4,
  Account = 5,
  FavoriteStores = 6,
  Memberships = 7,
  Search = 8,
}

type Slide = TutorialSlide<TutorialBottomSheetIndex>;

interface Options {
  t: ReturnType<typeof useTranslations<'components.tutorialBottomSheet'>>;
  isLoggedIn: boolean;
  slides?: OnboardingSlideSwitches;
}

export function buildTutorialSlides({
  t,
  isLoggedIn,
  slides: on = DEFAULT_ONBOARDING_SLIDES,
}: Options): Slide[] {
  const Index = TutorialBottomSheetIndex;
  const next = { nextLabel: t('buttons.next') };
  const question = { nextLabel: t('buttons.continue') };
  const texts = (
    key: 'promoCodes' | 'search' | 'favoriteStores' | 'memberships' | 'referrals' | 'account',
  ) => ({
    title: t(`slides.${key}.title`),
    subtitle: t(`slides.${key}.subtitle`),
  });
  const slides: (Slide | false)[] = [
    { id: Index.Welcome, step: 'welcome', title: t('slides.welcome.title'), ...next },
    on.features && { id: Index.Features, step: 'features', title: t('slides.features.title'), ...next },
    on.promoCodes && { id: Index.PromoCodes, step: 'promo_codes', ...texts('promoCodes'), ...next },
    on.search && { id: Index.Search, step: 'search', ...texts('search'), ...next },
    on.notifications && {
      id: Index.Notifications,
      step: 'notifications',
      title: t('slides.notifications.title'),
      ...next,
    },
    on.favoriteStores && {
      id: Index.FavoriteStores,
      step: 'favorite_stores',
      ...texts('favoriteStores'),
      ...question,
    },
    on.memberships && { id: Index.Memberships, step: 'memberships', ...texts('memberships'), ...question },
    on.referrals && {
      id: Index.Referrals,
      step: 'referrals',
      ...texts('referrals'),
      nextLabel: t('buttons.getStarted'),
    },
    on.account && !isLoggedIn && { id: Index.Account, step: 'account', ...texts('account') },
  ];
  return slides.filter((slide) => !!slide);
}
