import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AuthForm } from '@/components/auth/AuthForm';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronLeft } from '@/components/design-system/icons';

import { TutorialButton } from './TutorialButton';
import { SHEET_PADDING } from './TutorialSheet';
import type { TutorialNamespace } from './tutorialSlide';
import type { TutorialFlow } from './useTutorialFlow';

interface Props {
  flow: TutorialFlow;
  namespace: TutorialNamespace;
  picture: ReactNode;
}

/** The last slide of a guest: sign up, sign in, or neither. */
export function AccountStep({ flow: { slide, account }, namespace, picture }: Props) {
  const t = useTranslations(namespace);
  const buttons = useTranslations('components.tutorialBottomSheet.buttons');
  return (
    <View style={styles.step} testID="onboarding-account-slide">
      {account.mode ? (
        <View>
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={buttons('back')}
            onPress={() => account.setMode(null)}
            style={styles.back}
            testID="onboarding-account-back"
          >
            <ChevronLeft size={24} color={greys.ink} />
          </AppPressable>
          <View style={styles.form}>
            <AuthForm
              mode={account.mode}
              onAuthSuccess={account.handleAccountCreated}
              contentBottomPadding={0}
            />
          </View>
        </View>
      ) : (
        <>
          <View style={styles.picture}>{picture}</View>
          <AppText size="3xl" accessibilityRole="header" style={styles.title}>
            {slide.title}
          </AppText>
          <AppText style={styles.subtitle}>{slide.subtitle}</AppText>
          <TutorialButton
            label={t('buttons.createAccount')}
            onPress={() => account.setMode('register')}
            testID="onboarding-account-create"
          />
          <TutorialButton
            look="outlined"
            label={t('buttons.alreadyHaveAccount')}
            onPress={() => account.setMode('login')}
            testID="onboarding-account-login"
          />
        </>
      )}
      <TutorialButton
        look="plain"
        label={t('buttons.skip')}
        onPress={account.skipAccount}
        testID="onboarding-account-skip"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 12 },
  back: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  // The form brings its own padding.
  form: { marginHorizontal: -SHEET_PADDING },
  picture: { alignItems: 'center' },
  title: { color: greys.title, textAlign: 'center' },
  subtitle: { marginBottom: 12, color: greys.muted, textAlign: 'center' },
});
