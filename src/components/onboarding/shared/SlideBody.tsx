import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';
import {
  TYPEWRITER_GAP_MS,
  TYPEWRITER_PER_CHAR_MS,
  TYPEWRITER_TITLE_START_DELAY,
  TypewriterText,
} from '@/components/design-system/TypewriterText';

import { ReferralCodeField } from './ReferralCodeField';
import { TutorialButton } from './TutorialButton';
import { getTutorialPrimaryActionBottomSpacing, type TutorialNamespace } from './tutorialSlide';
import type { TutorialFlow } from './useTutorialFlow';

interface Props {
  flow: TutorialFlow;
  namespace: TutorialNamespace;
  /** Without it the slide has no button. */
  onNext?: () => unknown;
}

/** What stands under a slide's picture: the typed title, the friend's code on its slide, and the way on. */
export function SlideBody({ flow: { slide, referral }, namespace, onNext }: Props) {
  const t = useTranslations(namespace);
  const { step, title, subtitle, nextLabel = '' } = slide;
  const isReferrals = step === 'referrals';
  const hasReward = referral.isSubmitted || referral.check?.status === 'valid';
  const typedAt = TYPEWRITER_TITLE_START_DELAY + title.length * TYPEWRITER_PER_CHAR_MS;

  return (
    <>
      <View
        accessibilityLiveRegion="polite"
        style={styles.texts}
        testID={`onboarding-${step.replace('_', '-')}`}
      >
        <TypewriterText
          text={title}
          size="xl"
          startDelayMs={TYPEWRITER_TITLE_START_DELAY}
          accessibilityRole="header"
          style={styles.title}
        />
        {subtitle && (
          <Entrance key={step} duration={280} delay={typedAt + TYPEWRITER_GAP_MS}>
            <AppText style={styles.subtitle}>{subtitle}</AppText>
          </Entrance>
        )}
      </View>
      {isReferrals && referral.revealedBy && <ReferralCodeField entry={referral} namespace={namespace} />}
      {onNext && (
        <Entrance
          replay={step}
          duration={260}
          delay={380}
          style={[styles.actions, { marginBottom: getTutorialPrimaryActionBottomSpacing(slide) }]}
          testID="onboarding-primary-action-container"
        >
          {isReferrals && !referral.revealedBy && (
            <TutorialButton
              look="white"
              label={t('referralReveal.haveCodeButton')}
              onPress={referral.reveal}
              testID="onboarding-referral-reveal"
            />
          )}
          {isReferrals ? (
            <TutorialButton
              key="referral"
              label={hasReward ? t('buttons.unlockRewards') : t('buttons.skipForNow')}
              onPress={onNext}
              testID="onboarding-referral-primary-button"
            />
          ) : (
            <TutorialButton label={nextLabel} onPress={onNext} testID="onboarding-next-button" />
          )}
        </Entrance>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8, marginBottom: 21 },
  title: { color: '#000000', textAlign: 'center' },
  subtitle: { color: greys.muted, textAlign: 'center' },
  actions: { gap: 12 },
});
