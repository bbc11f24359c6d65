import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useNewPlace } from '@/hooks/useNewPlace';
import { getLastLoginMethod, setLastLoginMethod, type LastLoginMethod } from '@/lib/auth/lastLoginMethod';
import type { AuthSheetMode } from '@/stores/auth-sheet-store';

import { EmailFields } from './form/EmailFields';
import { AUTH_ORANGE, MethodButton } from './form/MethodButton';
import { ProviderButtons } from './form/ProviderButtons';
import { useEmailAuth } from './form/useEmailAuth';

interface AuthFormProps {
  /** The mode it starts in; a change switches the form. */
  mode: AuthSheetMode;
  onAuthSuccess: (method: LastLoginMethod) => void;
  titleOverride?: string;
  subtitleOverride?: string;
  contentBottomPadding?: number;
  hideHeader?: boolean;
}

const TEXTS = {
  login: { title: 'signIn.title', subtitle: 'signIn.subtitle', section: 'signIn' },
  register: { title: 'landing.sheetTitle', subtitle: 'landing.sheetRegisterSubtitle', section: 'signUp' },
} as const;

/** The app's one form for signing in and up, in a sheet or on a page. */
export function AuthForm({ mode: givenMode, onAuthSuccess, hideHeader = false, ...props }: AuthFormProps) {
  const t = useTranslations('components.auth');
  const insets = useSafeAreaInsets();
  const entries = useEmailAuth();
  const [lastMethod] = useState(getLastLoginMethod);
  const [mode, setMode] = useState(givenMode);
  const [followedMode, setFollowedMode] = useState(givenMode);
  const [isEmailShown, setIsEmailShown] = useState(false);
  useNewPlace(`${mode} ${isEmailShown}`);

  if (givenMode !== followedMode) {
    setFollowedMode(givenMode);
    setMode(givenMode);
  }
  const highlighted = mode === 'login' ? lastMethod : null;
  if (highlighted === 'email' && !isEmailShown) setIsEmailShown(true);
  const { title, subtitle, section } = TEXTS[mode];

  function finish(method: LastLoginMethod) {
    setLastLoginMethod(method);
    onAuthSuccess(method);
  }

  async function submit() {
    const isSignedIn = await (mode === 'login'
      ? entries.signInWithEmail()
      : entries.signUpWithEmail(() => setMode('login')));
    if (isSignedIn) finish('email');
  }

  return (
    <View style={[styles.form, { paddingBottom: props.contentBottomPadding ?? insets.bottom + 24 }]}>
      {!hideHeader && (
        <View style={styles.header}>
          <AppText size="2xl" accessibilityRole="header" style={styles.title}>
            {props.titleOverride ?? t(title)}
          </AppText>
          <AppText size={15} style={styles.quiet}>
            {props.subtitleOverride ?? t(subtitle)}
          </AppText>
        </View>
      )}

      <ProviderButtons highlighted={highlighted} onSignedIn={finish} />

      {isEmailShown ? (
        <>
          <View style={styles.divider}>
            <View style={styles.hairline} />
            <AppText size="xs" style={styles.quiet}>
              {t('or')}
            </AppText>
            <View style={styles.hairline} />
          </View>
          <EmailFields entries={entries} isNewAccount={mode === 'register'} onSubmit={() => void submit()} />
          <MethodButton
            label={t(`${section}.button`)}
            variant="black"
            isBusy={entries.loading}
            isLastUsed={highlighted === 'email'}
            onPress={() => void submit()}
            testID="email-submit-button"
          />
        </>
      ) : (
        <View style={styles.emailOffer}>
          <AppText size={15} style={styles.quiet} testID="continue-with-email-prefix">
            {t('landing.orPrefix')}
          </AppText>
          <AppPressable
            style={styles.line}
            accessibilityRole="button"
            onPress={() => setIsEmailShown(true)}
            testID="continue-with-email-link"
          >
            <AppText size={15} style={styles.action}>
              {t('landing.continueWithEmail')}
            </AppText>
          </AppPressable>
        </View>
      )}

      <AppPressable
        style={styles.line}
        accessibilityRole="button"
        onPress={() => setMode(mode === 'login' ? 'register' : 'login')}
        testID="auth-mode-switch"
      >
        <AppText size="sm" style={styles.quiet}>
          {t(`${section}.switchPrompt`)}{' '}
          <AppText size="sm" style={[styles.action, styles.underlined]} testID="auth-mode-switch-action">
            {t(`${section}.switchAction`)}
          </AppText>
        </AppText>
      </AppPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12, paddingHorizontal: 24, paddingTop: 12 },
  header: { gap: 6, marginBottom: 12 },
  title: { color: greys.title, textAlign: 'center' },
  quiet: { color: greys.muted, textAlign: 'center' },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 4 },
  hairline: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: greys.line },
  emailOffer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginBottom: -12,
  },
  line: { minHeight: 44, justifyContent: 'center' },
  action: { color: AUTH_ORANGE, fontWeight: '700' },
  underlined: { textDecorationLine: 'underline' },
});
