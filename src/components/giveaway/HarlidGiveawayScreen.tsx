import { useEffect, useEffectEvent, useState } from 'react';
import {
  ActivityIndicator,
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AuthSheet } from '@/components/auth/AuthSheet';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useHasPassed } from '@/hooks/useHasPassed';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { goBackOr } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import { BottomSheetModalProvider } from '@/lib/platform/sheetProvider';
import { supabase } from '@/lib/supabase';
import { loadActiveHarlidSession, useActiveHarlidSession } from '@/stores/harlid-session-store';

import { CountdownTimer } from './CountdownTimer';
import { DEFAULT_GIVEAWAY_IMAGE_URL } from './giveawayDefaults';
import { EndedNotice, TermsLine } from './page/pageParts';
import { readMoment } from './page/readMoment';
import { CodeForm } from './partner/CodeForm';
import { LightSweep } from './partner/LightSweep';
import { AmberStrip, EnteredBadge, InfoBlock, usePrizeHeadline } from './partner/partnerParts';

/** The giveaway of the partner's show. It hosts its own sheets, which must rise above the modal. */
export function HarlidGiveawayScreen() {
  const t = useTranslations('components.harlidGiveaway');
  const insets = useSafeAreaInsets();
  const { track } = useAnalytics();
  const userId = useAuth().user?.id;
  const { session, hasEntered, myEntryNumber, isInitialized } = useActiveHarlidSession();
  const [isSigningIn, setIsSigningIn] = useState(false);
  useStatusBarStyle('light');

  const sessionId = session?.id;
  const title = usePrizeHeadline(session?.prizeName);
  const drawTime = readMoment(session?.drawsAt);
  const hasEnded = useHasPassed(drawTime ?? undefined);
  const hasStarted = useHasPassed(readMoment(session?.startsAt) ?? 0);
  const hasBar = session !== null && hasStarted && (hasEnded ? !hasEntered : !userId);

  const reportView = useEffectEvent(() =>
    track('harlid_giveaway_screen_viewed', { session_id: sessionId, logged_in: !!userId }),
  );
  useEffect(() => {
    // Where the app begins here, what loads behind its first screen would come late.
    if (!isInitialized) void loadActiveHarlidSession(supabase);
  }, [isInitialized]);
  useEffect(() => {
    if (sessionId) void reportView();
  }, [sessionId, userId]);

  function signIn() {
    triggerSelection();
    setIsSigningIn(true);
  }

  function content() {
    if (!isInitialized) return <ActivityIndicator color={greys.ink} />;
    if (!session) return <InfoBlock title={t('inactiveTitle')} message={t('inactiveMessage')} />;
    if (!hasStarted) return <InfoBlock title={t('notStartedTitle')} message={t('notStartedMessage')} />;
    if (!userId || (hasEnded && !hasEntered)) return null;
    if (hasEntered && myEntryNumber)
      return <EnteredBadge entryNumber={myEntryNumber} prizeName={session.prizeName} />;
    return <CodeForm key={userId} sessionId={sessionId} userId={userId} />;
  }

  return (
    <BottomSheetModalProvider>
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.page, { paddingBottom: insets.bottom + (hasBar ? 120 : 32) }]}
        >
          <View style={styles.stage}>
            <CachedImage
              source={session?.prizeImageUrl || DEFAULT_GIVEAWAY_IMAGE_URL}
              contentFit="cover"
              transition={300}
              style={[styles.prize, hasEnded && styles.faded]}
            />
            <IconAction
              accessibilityLabel={t('closeAria')}
              hitSlop={10}
              onPress={() => goBackOr('/')}
              style={[styles.close, { top: insets.top + 16 }]}
            >
              <X size={20} color={greys.ink} />
            </IconAction>
            {!hasEnded && drawTime !== null && (
              <View style={styles.countdown}>
                <CountdownTimer
                  variant="large"
                  drawDate={drawTime}
                  activeText=""
                  expiredText={t('defaultExpiredCountdown')}
                />
              </View>
            )}
          </View>
          <View style={styles.body}>
            <View style={styles.texts}>
              <AppText accessibilityRole="header" size={26} style={styles.title}>
                {hasEnded ? t('heroTitleEnded', { title }) : title}
              </AppText>
              <AppText size="sm" style={styles.description}>
                {session?.description || t('defaultHeroDescription')}
              </AppText>
            </View>
            {content()}
            <TermsLine
              lead={t('byEnteringAgree')}
              link={t('termsAndConditions')}
              terms={session?.termsAndConditions}
            />
          </View>
        </ScrollView>
        {hasBar && (
          <View style={[styles.bar, { paddingBottom: insets.bottom + 12 }]}>
            {hasEnded ? (
              <EndedNotice text={t('giveawayEnded')} />
            ) : (
              <Pressable accessibilityRole="button" onPress={signIn}>
                <AmberStrip label={t('signInPrompt')}>
                  <LightSweep width={160} opacities={[0, 0.55, 0]} sweepMs={1800} pauseMs={1600} />
                </AmberStrip>
              </Pressable>
            )}
          </View>
        )}
      </KeyboardAvoidingView>
      <AuthSheet mode="register" visible={isSigningIn} onClose={() => setIsSigningIn(false)} />
    </BottomSheetModalProvider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  page: { width: '100%', maxWidth: 560, alignSelf: 'center' },
  stage: { borderBottomLeftRadius: 24, borderBottomRightRadius: 24, backgroundColor: '#0B1D3A' },
  prize: { width: '100%', aspectRatio: 5 / 4, overflow: 'hidden', borderRadius: 24 },
  faded: { opacity: 0.5 },
  close: { position: 'absolute', right: 16 },
  countdown: { paddingBottom: 18 },
  body: { gap: 18, padding: 20 },
  texts: { gap: 6 },
  title: { color: greys.title },
  description: { color: greys.muted },
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: 20,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
    backgroundColor: '#FFFFFF',
  },
});
