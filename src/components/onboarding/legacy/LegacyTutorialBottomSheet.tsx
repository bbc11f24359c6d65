import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { useOnboardingAnalytics } from '../OnboardingExperimentContext';
import { GiftTile, LegacyHero } from './LegacyHero';
import { RateUsStep } from './RateUsStep';
import { buildTutorialSlides, resolveOnboardingAccountVariant } from './tutorialSlides';
import { AccountStep } from '../shared/AccountStep';
import { askForNotifications } from '../shared/askForNotifications';
import { NotificationPrompt } from '../shared/NotificationPrompt';
import { SlideBody } from '../shared/SlideBody';
import { TutorialSheet } from '../shared/TutorialSheet';
import { useTutorialFlow } from '../shared/useTutorialFlow';

const NAMESPACE = 'components.legacyTutorialBottomSheet';

interface Props {
  rateUsEnabled: boolean;
  /** As it was at the opening, so that no slide goes away under the shopper. */
  notificationsEnabled: boolean;
}

/** The tutorial of the control arm, and of everybody whose flags are missing or late. */
export function LegacyTutorialBottomSheet(props: Props) {
  const t = useTranslations('components.legacyTutorialBottomSheet');
  const { track } = useOnboardingAnalytics();
  const variant = resolveOnboardingAccountVariant(
    useFeatureFlag(FEATURE_FLAG_KEYS.ONBOARDING_ACCOUNT_CREATION),
  );
  const flow = useTutorialFlow(
    (isLoggedIn) => buildTutorialSlides({ t, variant, isLoggedIn, ...props }),
    variant,
  );
  const { slide, handleNext } = flow;

  // Here the prompt comes once, whatever the answer.
  const [hasAnswered, setHasAnswered] = useState(false);
  const isAsking = slide.step === 'notifications' && !hasAnswered;
  function answer(allows: boolean) {
    setHasAnswered(true);
    if (allows) void askForNotifications(track);
    else void track('notification_permission_denied');
    void handleNext();
  }

  function content() {
    if (slide.step === 'rate_us') return <RateUsStep onContinue={handleNext} />;
    if (slide.step === 'account')
      return <AccountStep flow={flow} namespace={NAMESPACE} picture={<GiftTile />} />;
    return (
      <>
        <LegacyHero slideId={slide.id} active={flow.isOpen} />
        <SlideBody flow={flow} namespace={NAMESPACE} onNext={isAsking ? undefined : handleNext} />
      </>
    );
  }

  return (
    <>
      <TutorialSheet
        flow={flow}
        onSwipeForward={isAsking || slide.step === 'account' ? undefined : handleNext}
        onSwipeBack={flow.goToPrevious}
      >
        {content()}
      </TutorialSheet>
      {isAsking && flow.isOpen && (
        <NotificationPrompt
          onAllow={() => answer(true)}
          onDeny={() => answer(false)}
          onBack={flow.goToPrevious}
        />
      )}
    </>
  );
}
