export { SkipOnboardingScreen as default } from '@/components/test-run/SkipOnboardingScreen';
