import { useEffect, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { KorvantaWordmark } from '@/components/design-system/artwork/KorvantaWordmark';
import { GlassControl } from '@/components/design-system/GlassControl';
import { greys } from '@/components/design-system/greys';
import { ChevronLeft, HelpCircle } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { openSupportChat } from '@/lib/support-chat/openSupportChat';
import { useAuthSheetStore, type AuthSheetMode } from '@/stores/auth-sheet-store';

import { LandingHero } from './landing/LandingHero';
import { LandingLegal } from './landing/LandingLegal';
import { useAuthPrompt } from './useAuthPrompt';

const SURFACE = '#F5F5F5';

interface WayBack {
  onBack?: () => void;
}

/** Welcomes who is signed out. Its children stand between the buttons and the small print. */
export function AuthLanding({ onBack, children }: PropsWithChildren<WayBack>) {
  const t = useTranslations('components.auth.landing');
  const { track } = useAnalytics();
  const isTablet = useIsTablet();
  const { markAuthPromptSeen } = useAuthPrompt();
  useEffect(() => void markAuthPromptSeen(), [markAuthPromptSeen]);

  function openSheet(mode: AuthSheetMode) {
    void track('auth_landing_cta_pressed', { mode });
    useAuthSheetStore.getState().presentAuthSheet(mode);
  }

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page} bounces={false}>
      <LinearGradient colors={['#ED642E', '#F38A64', SURFACE]} locations={[0, 0.48, 1]} style={styles.glow} />
      <SafeAreaView edges={['top', 'left', 'right']} style={[styles.column, isTablet && styles.wideColumn]}>
        <Toolbar onBack={onBack} />
        <LandingHero isTablet={isTablet} />
        <AppText size={32} accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText size="sm" style={styles.subtitle}>
          {t('subtitle')}
        </AppText>
        <View style={[styles.bottom, isTablet && styles.wideBottom]}>
          <PrimaryAction
            size="medium"
            label={t('createAccount')}
            onPress={() => openSheet('register')}
            testID="create-account-button"
          />
          <AppPressable
            accessibilityRole="button"
            onPress={() => openSheet('login')}
            style={styles.signIn}
            testID="have-account-button"
          >
            <AppText style={styles.signInLabel}>{t('haveAccount')}</AppText>
          </AppPressable>
          {children}
          <LandingLegal />
        </View>
      </SafeAreaView>
    </ScrollView>
  );
}

function Toolbar({ onBack }: WayBack) {
  const common = useTranslations('common');
  const t = useTranslations('components');
  const { track } = useAnalytics();

  function askForHelp() {
    void track('auth_landing_help_pressed');
    openSupportChat();
  }

  return (
    <View style={styles.toolbar}>
      {onBack && (
        <GlassControl
          accessibilityLabel={common('goBack')}
          borderRadius={16}
          hitSlop={8}
          onPress={onBack}
          style={styles.back}
          contentStyle={styles.face}
        >
          <ChevronLeft size={20} color="#171717" />
        </GlassControl>
      )}
      <View accessible role="img" aria-label={t('layout.header.brand.name')}>
        <KorvantaWordmark color="#FFFFFF" />
      </View>

      <GlassControl
        accessibilityLabel={t('profile.accountActions.helpSupport.title')}
        borderRadius={16}
        hitSlop={8}
        onPress={askForHelp}
        style={styles.help}
        contentStyle={styles.face}
      >
        <HelpCircle size={20} color="#171717" />
      </GlassControl>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: SURFACE },
  page: { flexGrow: 1, alignItems: 'center', overflow: 'hidden' },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 416 },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignItems: 'center' },
  wideColumn: { flexGrow: 0, maxWidth: 680 },
  toolbar: { alignSelf: 'stretch', height: 48, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 20, width: 32, height: 32 },
  help: { position: 'absolute', right: 20, width: 32, height: 32 },
  face: { alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: 335, marginHorizontal: 12, color: greys.title, textAlign: 'center', lineHeight: 35.2 },
  subtitle: { maxWidth: 275, marginTop: 8, color: greys.body, textAlign: 'center', lineHeight: 23.8 },
  bottom: { width: '90%', maxWidth: 335, marginTop: 'auto', paddingTop: 38, paddingBottom: 114, gap: 12 },
  wideBottom: { maxWidth: 400, marginTop: 0, paddingTop: 28, paddingBottom: 48 },
  signIn: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  signInLabel: { color: greys.ink, fontWeight: '600', textAlign: 'center' },
});
