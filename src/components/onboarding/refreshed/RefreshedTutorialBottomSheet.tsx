import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ShoppingPreferencesStep } from '@/components/preferences/ShoppingPreferencesStep';
import { useMayMove } from '@/hooks/useMayMove';

import { AccountMascot } from '../hero/AccountMascot';
import { MascotStage } from '../hero/MascotStage';
import { OnboardingHero } from '../hero/OnboardingHero';
import { ONBOARDING_MEDIA } from '../hero/onboardingMedia';
import { WelcomeBubble } from '../hero/WelcomeBubble';
import type { OnboardingSlideSwitches } from '../onboardingArms';
import { useOnboardingAnalytics } from '../OnboardingExperimentContext';
import { buildTutorialSlides } from './tutorialSlides';
import { useShoppingQuestions } from './useShoppingQuestions';
import { AccountStep } from '../shared/AccountStep';
import { askForNotifications } from '../shared/askForNotifications';
import { NotificationPrompt } from '../shared/NotificationPrompt';
import { SlideBody } from '../shared/SlideBody';
import { TutorialSheet } from '../shared/TutorialSheet';
import { useTutorialFlow } from '../shared/useTutorialFlow';

const NAMESPACE = 'components.tutorialBottomSheet';

interface Props {
  slides: OnboardingSlideSwitches;
  notificationsEnabled: boolean;
}

/** The tutorial of the test arms. */
export function RefreshedTutorialBottomSheet({ slides, notificationsEnabled }: Props) {
  const t = useTranslations('components.tutorialBottomSheet');
  const { track } = useOnboardingAnalytics();
  const flow = useTutorialFlow(
    (isLoggedIn) => buildTutorialSlides({ t, isLoggedIn, slides }),
    slides.account ? 'test' : 'control',
  );
  const { slide, direction, handleNext, isOpen } = flow;
  const questions = useShoppingQuestions(flow);
  const live = useMayMove() && isOpen;
  const isQuestion = slide.step === 'favorite_stores' || slide.step === 'memberships';

  // Here the prompt comes back with its slide until notifications are on.
  const [isGranted, setIsGranted] = useState(notificationsEnabled);
  const isAsking = slide.step === 'notifications' && !isGranted && isOpen;
  function allow() {
    void handleNext();
    void askForNotifications(track).then(setIsGranted);
  }
  function deny() {
    void track('notification_permission_denied');
    void handleNext();
  }

  function content() {
    if (isQuestion) {
      const { id, title, subtitle = '' } = slide;
      return (
        <ShoppingPreferencesStep
          key={id}
          {...questions}
          title={title}
          subtitle={subtitle}
          direction={direction}
        />
      );
    }
    if (slide.step === 'account') {
      return <AccountStep flow={flow} namespace={NAMESPACE} picture={<AccountMascot live={live} />} />;
    }
    const media =
      slide.step === 'referrals' && flow.referral.revealedBy ? undefined : ONBOARDING_MEDIA[slide.id];
    return (
      <>
        {media && (
          <View style={styles.hero}>
            <OnboardingHero media={media} slideId={slide.id} direction={direction} live={live} />
            <MascotStage slideId={slide.id} direction={direction} live={live} />
            {slide.step === 'welcome' && isOpen && (
              <WelcomeBubble label={t('slides.welcome.greeting')} live={live} />
            )}
          </View>
        )}
        <SlideBody flow={flow} namespace={NAMESPACE} onNext={isAsking ? allow : handleNext} />
      </>
    );
  }

  const forward = isQuestion ? questions.onContinue : handleNext;
  return (
    <>
      <TutorialSheet
        flow={flow}
        onSwipeForward={slide.step === 'notifications' || slide.step === 'account' ? undefined : forward}
        onSwipeBack={questions.onBack}
      >
        {content()}
      </TutorialSheet>
      {isAsking && <NotificationPrompt onAllow={allow} onDeny={deny} onBack={flow.goToPrevious} />}
    </>
  );
}

const styles = StyleSheet.create({ hero: { marginBottom: 24, pointerEvents: 'none' } });
