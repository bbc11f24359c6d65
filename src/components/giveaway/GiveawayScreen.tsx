import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale, useTranslations } from 'use-intl';

import { AuthSheet } from '@/components/auth/AuthSheet';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { Gift, X } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useHasPassed } from '@/hooks/useHasPassed';
import { mixWithWhite } from '@/lib/colorMath';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import { BottomSheetModalProvider } from '@/lib/platform/sheetProvider';
import { useGiveawayConfig } from '@/stores/app-config-store';

import { CountdownTimer } from './CountdownTimer';
import { DEFAULT_GIVEAWAY_IMAGE_URL } from './giveawayDefaults';
import { GiveawayRecentWinners } from './GiveawayRecentWinners';
import { GoldenTicketBlock } from './page/GoldenTicketBlock';
import { EndedNotice, GlassCard, TermsLine } from './page/pageParts';
import { resolveGiveawayImage, usePosterWash } from './page/poster';
import { readMoment } from './page/readMoment';

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;
/** How the team says that a text is to be left out. */
const HIDDEN = 'EMPTY';
const CLEAR = 'rgba(255,255,255,0)';

/** The weekly giveaway. It hosts its own sheets, which must rise above the modal. */
export function GiveawayScreen() {
  const t = useTranslations('components.profile.giveaway');
  const insets = useSafeAreaInsets();
  const { track } = useAnalytics();
  const { user } = useAuth();
  const config = useGiveawayConfig();
  const [isSigningIn, setIsSigningIn] = useState(false);
  const [inOneWeek] = useState(() => Date.now() + WEEK_MS);

  const drawTime = readMoment(config.drawDate) ?? inOneWeek;
  const hasEnded = useHasPassed(drawTime);
  const poster =
    resolveGiveawayImage(useLocale(), config.imageUrl, config.imageUrlEs) ?? DEFAULT_GIVEAWAY_IMAGE_URL;
  const { wash, textColor } = usePosterWash(poster);
  const title = config.title || t('defaultHeroTitle');
  const description = config.description || t('defaultHeroDescription');

  function join() {
    triggerSelection();
    void track('giveaway_join_clicked');
    if (user) pushOnce('/giveaway-code', 'giveaway-code');
    else setIsSigningIn(true);
  }

  return (
    <BottomSheetModalProvider>
      <View style={styles.screen}>
        <LinearGradient
          colors={[wash, mixWithWhite(wash, 0.35), CLEAR]}
          locations={[0, 0.42, 1]}
          style={styles.wash}
        />
        <View style={[styles.handle, { top: insets.top + 6 }]} />
        <IconAction
          accessibilityLabel={t('closeGiveawayAria')}
          onPress={() => goBackOr('/(tabs)/profile')}
          style={[styles.close, { top: insets.top + 12 }]}
          testID="giveaway-close-button"
        >
          <X size={20} color={greys.ink} />
        </IconAction>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[
            styles.content,
            { paddingTop: insets.top + 52, paddingBottom: insets.bottom + 128 },
          ]}
        >
          <View style={styles.hero}>
            {title !== HIDDEN && (
              <AppText accessibilityRole="header" size="3xl" style={[styles.centered, { color: textColor }]}>
                {hasEnded ? t('heroTitleEnded', { title }) : title}
              </AppText>
            )}
            {description !== HIDDEN && (
              <AppText size="base" style={[styles.centered, styles.description, { color: textColor }]}>
                {description}
              </AppText>
            )}
          </View>
          <GlassCard style={[styles.posterCard, hasEnded && styles.faded]}>
            <CachedImage source={poster} contentFit="contain" transition={300} style={styles.poster} />
          </GlassCard>
          {!hasEnded && (
            <CountdownTimer
              variant="glassWarm"
              drawDate={drawTime}
              activeText={config.activeText || t('defaultActiveCountdown')}
              expiredText={config.expiredText || t('defaultExpiredCountdown')}
            />
          )}
          {user && <GoldenTicketBlock userId={user.id} onJoin={join} />}
          {!user && !hasEnded && (
            <Pressable accessibilityRole="button" onPress={join}>
              <GlassCard style={styles.prompt}>
                <View style={styles.giftCircle}>
                  <Gift size={26} color={tints.strongOrange} />
                </View>
                <AppText size="lg" style={[styles.centered, styles.promptTitle]}>
                  {t('signInToGetTicket')}
                </AppText>
                <AppText size="sm" style={[styles.centered, styles.promptText]}>
                  {t('inviteFriendsToWin', { prizeName: config.prizeName || t('defaultPrizeName') })}
                </AppText>
              </GlassCard>
            </Pressable>
          )}
          <View testID="giveaway-recent-winners">
            <GiveawayRecentWinners
              recentWinners={config.recentWinners}
              previousWinner={config.previousWinner}
            />
          </View>
          {!user && (
            <TermsLine
              lead={t('byJoiningAgree')}
              link={t('termsAndConditions')}
              terms={config.termsAndConditions}
            />
          )}
        </ScrollView>
        <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, 12) }]}>
          <LinearGradient colors={[CLEAR, '#FFFFFF']} locations={[0, 0.45]} style={styles.footerFade} />
          {hasEnded ? (
            <EndedNotice text={t('giveawayEnded')} />
          ) : (
            <PrimaryAction
              label={t('joinGiveaway')}
              leadingIcon={<Gift size={20} color="#FFFFFF" />}
              onPress={join}
              testID="giveaway-join-button"
            />
          )}
        </View>
      </View>
      <AuthSheet mode="register" visible={isSigningIn} onClose={() => setIsSigningIn(false)} />
    </BottomSheetModalProvider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  wash: { position: 'absolute', top: 0, left: 0, right: 0, height: '55%', pointerEvents: 'none' },
  handle: {
    position: 'absolute',
    alignSelf: 'center',
    width: 40,
    height: 5,
    borderRadius: 3,
    backgroundColor: 'rgba(0,0,0,0.18)',
  },
  close: { position: 'absolute', right: 16, zIndex: 1 },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 20, paddingHorizontal: 16 },
  hero: { gap: 6 },
  centered: { textAlign: 'center' },
  description: { opacity: 0.75 },
  posterCard: { overflow: 'hidden' },
  poster: { width: '100%', aspectRatio: 16 / 9 },
  faded: { opacity: 0.6 },
  prompt: { alignItems: 'center', gap: 6, padding: 24 },
  giftCircle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 6,
    borderRadius: 28,
    backgroundColor: tints.paleOrange,
  },
  promptTitle: { fontWeight: '700', color: greys.ink },
  promptText: { color: greys.muted },
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingHorizontal: 20 },
  footerFade: { ...StyleSheet.absoluteFill, top: -40, pointerEvents: 'none' },
});
