import type { useTranslations } from 'use-intl';

import type { OnboardingVariant } from '../onboardingArms';
import type { TutorialSlide } from '../shared/tutorialSlide';

/** Identities, not positions. */
export enum TutorialBottomSheetIndex {
  Welcome = 0,
  Features = 1,
  PromoCodes = 2,
  Notifications = 3,
  Referrals = 4,
  Account = 5,
  RateUs = 10,
}

type Slide = TutorialSlide<TutorialBottomSheetIndex>;

interface Options {
  t: ReturnType<typeof useTranslations<'components.legacyTutorialBottomSheet'>>;
  variant: OnboardingVariant;
  isLoggedIn: boolean;
  rateUsEnabled?: boolean;
  notificationsEnabled?: boolean;
}

export const resolveOnboardingAccountVariant = (value: unknown): OnboardingVariant =>
  value === 'test' ? 'test' : 'control';

export function buildTutorialSlides({
  t,
  variant,
  isLoggedIn,
  rateUsEnabled,
  notificationsEnabled,
}: Options): Slide[] {
  const { Welcome, Features, PromoCodes, Notifications, RateUs, Referrals, Account } =
    TutorialBottomSheetIndex;
  const nextLabel = t('buttons.next');
  const texts = (key: 'features' | 'promoCodes' | 'rateUs' | 'referrals' | 'account') => ({
    title: t(`slides.${key}.title`),
    subtitle: t(`slides.${key}.subtitle`),
  });
  const slides: (Slide | false | undefined)[] = [
    { id: Welcome, step: 'welcome', title: t('slides.welcome.title'), nextLabel },
    { id: Features, step: 'features', ...texts('features'), nextLabel },
    { id: PromoCodes, step: 'promo_codes', ...texts('promoCodes'), nextLabel },
    !notificationsEnabled && {
      id: Notifications,
      step: 'notifications',
      title: t('slides.notifications.title'),
      nextLabel,
    },
    rateUsEnabled && { id: RateUs, step: 'rate_us', ...texts('rateUs') },
    { id: Referrals, step: 'referrals', ...texts('referrals'), nextLabel: t('buttons.getStarted') },
    variant === 'test' && !isLoggedIn && { id: Account, step: 'account', ...texts('account') },
  ];
  return slides.filter((slide) => !!slide);
}
