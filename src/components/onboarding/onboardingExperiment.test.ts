import { createTranslator } from 'use-intl';

import { getMessages } from '@/lib/locale';
import type { FeatureFlagValue } from '@korvanta/constants';

import { buildTutorialSlides as buildLegacySlides } from './legacy/tutorialSlides';
import { chooseExperiment, reportExposure } from './onboardingExperiment';
import { buildTutorialSlides } from './refreshed/tutorialSlides';

const choose = (value: FeatureFlagValue, payload?: unknown) =>
  chooseExperiment({
    getFeatureFlags: () => (value === undefined ? undefined : { 'onboarding-refresh-v2': value }),
    getFeatureFlagPayload: () => payload,
  });

const texts = { locale: 'en', messages: getMessages('en') } as const;
const stepsOf = (slides: { step: string }[]) => slides.map(({ step }) => step).join(' ');

const EXPOSED = 'onboarding_experiment_exposed';

test.each([
  [true, 'test', 'test', ['$feature_flag_called', EXPOSED]],
  [false, 'control', 'control', ['$feature_flag_called', EXPOSED]],
  ['test-signup', 'test-signup', 'test', ['$feature_flag_called', '$experiment_exposure', EXPOSED]],
  ['true', 'control', 'control', [EXPOSED]],
  [undefined, 'control', 'control', [EXPOSED]],
])('the flag %p means the arm %s', (value, arm, variant, events) => {
  const experiment = choose(value);
  const capture = jest.fn();
  reportExposure({ capture }, experiment);
  expect(experiment).toMatchObject({ arm, variant, resolved: events.length > 1 });
  expect(capture.mock.calls.map(([event]) => event)).toEqual(events);
});

const TOUR = 'welcome features promo_codes search notifications';

test.each([
  ['test', undefined, false, `${TOUR} favorite_stores memberships referrals`],
  ['test-signup', undefined, false, `${TOUR} favorite_stores memberships referrals account`],
  ['test-signup', undefined, true, `${TOUR} favorite_stores memberships referrals`],
  ['test-no-prefs', { slides: { search: 'false', other: true } }, false, `${TOUR} referrals`],
  ['test-no-prefs', { slides: { referrals: false, account: false, signUp: true } }, false, `${TOUR} account`],
  ['test-no-prefs', { slides: null }, false, `${TOUR} referrals`],
])('the slides of %s with the payload %j, signed in: %p', (arm, payload, isLoggedIn, steps) => {
  const t = createTranslator({ ...texts, namespace: 'components.tutorialBottomSheet' });
  expect(stepsOf(buildTutorialSlides({ t, isLoggedIn, slides: choose(arm, payload).slides }))).toBe(steps);
});

test.each([
  [{ variant: 'test', isLoggedIn: false, rateUsEnabled: true }, 'notifications rate_us referrals account'],
  [{ variant: 'test', isLoggedIn: true, notificationsEnabled: true }, 'referrals'],
  [{ variant: 'control', isLoggedIn: false }, 'notifications referrals'],
] as const)('the legacy slides for %j', (options, steps) => {
  const t = createTranslator({ ...texts, namespace: 'components.legacyTutorialBottomSheet' });
  expect(stepsOf(buildLegacySlides({ t, ...options }))).toBe(`welcome features promo_codes ${steps}`);
});
