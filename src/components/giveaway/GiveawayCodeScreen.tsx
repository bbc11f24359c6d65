import { Redirect, useLocalSearchParams } from 'expo-router';
import type { ComponentType } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Copy, ExternalLink, RefreshCw, Share2 } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { tints } from '@/components/design-system/tints';
import { TitleBar } from '@/components/design-system/TitleBar';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useNewPlace } from '@/hooks/useNewPlace';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';
import { copyToClipboard } from '@/lib/platform/clipboard';
import { openShareSheet } from '@/lib/platform/openShareSheet';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useGiveawayConfig } from '@/stores/app-config-store';
import { ATTRIBUTION_LINK_HOST } from '@korvanta/constants';

import { HowItWorks } from './code/HowItWorks';
import { ReferralCodeInput } from './code/ReferralCodeInput';
import { useOwnCode } from './code/useOwnCode';

/** The shopper's own referral code, and the place for a friend's. */
export function GiveawayCodeScreen() {
  const t = useTranslations('components.profile');
  const tCommon = useTranslations('common');
  const { from } = useLocalSearchParams<{ from?: string }>();
  const { track } = useAnalytics();
  const { user } = useAuth();
  const { code, hasFailed, tryAgain } = useOwnCode();
  useNewPlace(String(hasFailed));

  function copy() {
    if (!code) return;
    copyToClipboard(code).then(
      () => {
        void track('giveaway_code_copied', { referral_code: code });
        showSystemAlert(t('giveawayCode.copyAlertTitle'), t('giveawayCode.copyAlertMessage'));
      },
      (error) => {
        logger.error({ context: LOG_CONTEXTS.UI }, 'Error copying referral code:', error);
        showSystemAlert(t('giveawayReferralInput.unexpectedError'));
      },
    );
  }

  function share() {
    if (!code) return;
    const link = `https://${ATTRIBUTION_LINK_HOST}/lCIv/refer?referid=${encodeURIComponent(code)}`;
    openShareSheet({
      message: t('giveawayCode.shareMessage', { code, link }),
      url: link,
      title: t('giveawayCode.shareDialogTitle'),
    }).then(
      ({ action }) => action === 'shared' && track('giveaway_code_shared', { referral_code: code }),
      () => track('giveaway_code_share_failed', { referral_code: code }),
    );
  }

  if (!user) return <Redirect href={{ pathname: '/(auth)', params: { next: '/giveaway-code' } }} />;
  return (
    <SafeAreaView style={styles.screen}>
      <TitleBar onBack={() => goBackOr('/(tabs)/profile')} backTestID="giveaway-code-back" />
      <KeyboardAvoidingView behavior="padding" style={styles.grow}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {from === 'profile' && <GiveawayNote />}
          <View style={styles.own}>
            <AppText size="sm" style={styles.label}>
              {t('giveawayCode.yourCode')}
            </AppText>
            <AppText size="4xl" selectable style={styles.code} testID="referral-code">
              {code || '—'}
            </AppText>
            {hasFailed && (
              <AlertText size="sm" style={styles.failure}>
                {t('giveawayCode.notMade')}
              </AlertText>
            )}
          </View>
          {hasFailed ? (
            <View style={styles.pills}>
              <Pill label={tCommon('tryAgain')} Icon={RefreshCw} look={DARK} onPress={tryAgain} />
            </View>
          ) : (
            <View style={styles.pills}>
              <Pill label={t('giveawayCode.copy')} Icon={Copy} look={LIGHT} onPress={copy} />
              <Pill label={t('giveawayCode.share')} Icon={Share2} look={DARK} onPress={share} />
            </View>
          )}
          <HowItWorks />
          <ReferralCodeInput userId={user.id} />
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

function GiveawayNote() {
  const t = useTranslations('components.profile.giveaway');
  const { prizeName } = useGiveawayConfig();
  return (
    <View style={styles.note}>
      <AppText size="sm" style={styles.noteText}>
        {t('inviteEarnEntriesPrize', { prize: prizeName || t('defaultPrizeName') })}
      </AppText>
      <Pressable role="link" onPress={() => pushOnce('/giveaway')} style={styles.link}>
        <ExternalLink size={16} color={tints.deepOrange} />
        <AppText size="sm" style={styles.linkText}>
          {t('viewFullGiveaway')}
        </AppText>
      </Pressable>
    </View>
  );
}

const LIGHT = { rest: greys.fill, pressed: greys.line, text: greys.ink };
const DARK = { rest: greys.charcoal, pressed: greys.title, text: '#FFFFFF' };

interface PillProps {
  label: string;
  Icon: ComponentType<{ size: number; color: string }>;
  look: Record<keyof typeof LIGHT, string>;
  onPress: () => void;
}

function Pill({ label, Icon, look, onPress }: PillProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.pill, { backgroundColor: pressed ? look.pressed : look.rest }]}
    >
      <Icon size={18} color={look.text} />
      <AppText size="base" style={[styles.pillText, { color: look.text }]}>
        {label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  grow: { flex: 1 },
  content: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    gap: 24,
    paddingHorizontal: 20,
    paddingVertical: 16,
  },
  note: { gap: 8, padding: 16, borderRadius: 18, backgroundColor: greys.fill },
  noteText: { color: greys.label },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 4 },
  linkText: { flexShrink: 1, fontWeight: '700', color: tints.deepOrange },
  own: { alignItems: 'center', gap: 4 },
  label: { fontWeight: '600', color: greys.muted },
  code: { letterSpacing: 2, textAlign: 'center', color: greys.title },
  failure: { textAlign: 'center', color: greys.body },
  pills: { flexDirection: 'row', gap: 10 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    borderRadius: 999,
  },
  pillText: { fontWeight: '700' },
});
