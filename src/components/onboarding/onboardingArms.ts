import { isRecord } from '@korvanta/utils/isRecord';

export const ONBOARDING_ARMS = ['control', 'test-no-prefs', 'test', 'test-signup'] as const;
export type OnboardingArm = (typeof ONBOARDING_ARMS)[number];

/** "control" is the legacy tutorial, "test" the refreshed one. */
export type OnboardingVariant = 'control' | 'test';

export const ONBOARDING_SLIDE_KEYS = [
  'features',
  'promoCodes',
  'search',
  'notifications',
  'favoriteStores',
  'memberships',
  'referrals',
  'account',
] as const;
type OnboardingSlideKey = (typeof ONBOARDING_SLIDE_KEYS)[number];
export type OnboardingSlideSwitches = Record<OnboardingSlideKey, boolean>;

export const DEFAULT_ONBOARDING_SLIDES: OnboardingSlideSwitches = {
  features: true,
  promoCodes: true,
  search: true,
  notifications: true,
  favoriteStores: true,
  memberships: true,
  referrals: true,
  account: false,
};

const SLIDES_OF_ARM: Partial<Record<OnboardingArm, Partial<OnboardingSlideSwitches>>> = {
  'test-no-prefs': { favoriteStores: false, memberships: false },
  'test-signup': { account: true },
};

const isArm = (value: unknown): value is OnboardingArm => ONBOARDING_ARMS.some((arm) => arm === value);

const isOnboardingSlideKey = (text: string): text is OnboardingSlideKey =>
  ONBOARDING_SLIDE_KEYS.some((key) => key === text);

export function resolveOnboardingArm(value: unknown): OnboardingArm {
  if (value === true) return 'test';
  return isArm(value) ? value : 'control';
}

export const resolveOnboardingVariant = (value: unknown): OnboardingVariant =>
  resolveOnboardingArm(value) === 'control' ? 'control' : 'test';

export const isOnboardingAssignment = (value: unknown): value is boolean | OnboardingArm =>
  typeof value === 'boolean' || isArm(value);

/** The arm's slides, with what the flag's payload switches on or off. */
export function resolveOnboardingSlides(arm: OnboardingArm, payload?: unknown): OnboardingSlideSwitches {
  const switches = { ...DEFAULT_ONBOARDING_SLIDES, ...SLIDES_OF_ARM[arm] };
  const overrides = isRecord(payload) && isRecord(payload.slides) ? payload.slides : {};
  for (const [name, isOn] of Object.entries(overrides)) {
    const key = name === 'signUp' || name === 'signup' ? 'account' : name;
    if (isOnboardingSlideKey(key) && typeof isOn === 'boolean') switches[key] = isOn;
  }
  return switches;
}
