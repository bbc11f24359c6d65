import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { isStoreReviewAvailable, requestStoreReview } from '@/lib/platform/storeReview';

import { useOnboardingAnalytics } from '../OnboardingExperimentContext';
import { TutorialButton } from '../shared/TutorialButton';

async function askForReview(): Promise<void> {
  if (await isStoreReviewAvailable()) await requestStoreReview();
}

/** Either answer moves on at once, whatever the store does. Only the first counts. */
export function RateUsStep({ onContinue }: { onContinue: () => unknown }) {
  const t = useTranslations('components.rateUsOnboarding');
  const { track } = useOnboardingAnalytics();
  const hasAnswered = useRef(false);

  function answer(rates: boolean) {
    if (hasAnswered.current) return;
    hasAnswered.current = true;
    void track(rates ? 'onboarding_rate_us_tapped' : 'onboarding_rate_us_skipped');
    if (rates) askForReview().catch(() => {});
    onContinue();
  }

  return (
    <View style={styles.step} testID="onboarding-rate-us">
      <AppText size={44} aria-hidden style={styles.stars}>
        ★★★★★
      </AppText>
      <AppText size="xl" accessibilityRole="header" style={styles.title}>
        {t('title')}
      </AppText>
      <AppText style={styles.subtitle}>{t('subtitle')}</AppText>
      <TutorialButton label={t('rate')} onPress={() => answer(true)} testID="onboarding-rate-us-button" />
      <TutorialButton
        look="plain"
        label={t('later')}
        onPress={() => answer(false)}
        testID="onboarding-rate-us-skip"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 10 },
  stars: { color: ORANGE_CTA_FACE, textAlign: 'center' },
  title: { color: '#000000', textAlign: 'center' },
  subtitle: { marginBottom: 12, color: greys.muted, textAlign: 'center' },
});
