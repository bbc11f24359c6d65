import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Info } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useInert } from '@/components/design-system/useInert';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { useSpinWheelConfig } from '@/stores/app-config-store';
import { usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';

import { resolveSpinWheelSegments } from './spinSegments';
import { getSpinWheelGeometry } from './wheel/geometry';
import { SpinCelebration } from './wheel/SpinCelebration';
import { formatTimeUntilNextSpin } from './wheel/spinTexts';
import { type SpinOptions, useSpin } from './wheel/useSpin';
import { WheelFace } from './wheel/WheelFace';
import { WHEEL_PATH } from './wheelPath';

export interface DailySpinWheelProps extends SpinOptions {
  onCelebrationContinue?: (entries: number) => void;
  /** Just before the wheel leads to the giveaway or to sign-in. */
  onNavigateAway?: () => void;
}

/** The wheel that turns once a day, for entries into the giveaway. */
export function DailySpinWheel({ onCelebrationContinue, onNavigateAway, ...options }: DailySpinWheelProps) {
  const t = useTranslations('components.top.dailySpinWheel');
  const router = useRouter();
  const { track } = useAnalytics();
  const { user } = useAuth();
  const geometry = getSpinWheelGeometry(useWindowDimensions().width);
  const segments = resolveSpinWheelSegments(useSpinWheelConfig().segments);
  const wheel = useSpin(segments, options);
  const { celebration } = wheel;
  const underCelebration = useInert(celebration !== null);

  const leave = (event: string, navigate: () => void) =>
    runWithNavigationLock(() => {
      void track(event);
      onNavigateAway?.();
      navigate();
    });

  const signIn = () =>
    leave('daily_spin_clicked_login', () => {
      usePendingAuthTargetStore.getState().setPendingAuthTarget(WHEEL_PATH);
      router.push({ pathname: '/(auth)', params: { next: WHEEL_PATH } });
    });

  function spinLabel() {
    if (wheel.isBusy) return t('spinning');
    if (wheel.isBonus) return t('bonusSpinCta');
    return t(wheel.hasSpunToday && wheel.maySpin ? 'spinAgainDev' : 'spinNow');
  }

  function outcome() {
    if (wheel.wonEntries === null) return t('winFallback');
    return wheel.wonEntries > 0 ? t('winLine', { count: wheel.wonEntries }) : t('noWinLine');
  }

  return (
    <View>
      <View ref={underCelebration} style={styles.wheel}>
        <WheelFace segments={segments} geometry={geometry} rotation={wheel.rotation} />
        <View style={styles.actions}>
          {!user ? (
            <>
              <AppText size="base" style={styles.headline}>
                {t('createAccountTitle')}
              </AppText>
              <AppText size="sm" style={styles.note}>
                {t('createAccountSubtitle')}
              </AppText>
              <PrimaryAction size="medium" label={t('createAccountCta')} onPress={signIn} />
            </>
          ) : wheel.maySpin || wheel.isChecking ? (
            <>
              <PrimaryAction
                size="medium"
                variant="orange"
                label={spinLabel()}
                loading={wheel.isBusy || !wheel.maySpin}
                onPress={wheel.spin}
                testID="spin-button"
              />
              {wheel.hasSaveFailed && (
                <AlertText size="sm" style={styles.error}>
                  {t('saveError')}
                </AlertText>
              )}
            </>
          ) : (
            <View role="status">
              <AppText size="lg" style={styles.headline}>
                {outcome()}
              </AppText>
              <AppText size="sm" style={styles.note}>
                {wheel.msUntilNext !== null
                  ? t('nextSpinAvailable', { time: formatTimeUntilNextSpin(wheel.msUntilNext, t) })
                  : t('nextSpinTomorrow')}
              </AppText>
            </View>
          )}
        </View>
        <Pressable
          role="link"
          onPress={() => leave('daily_spin_clicked_giveaway_info', () => router.push('/giveaway'))}
          style={styles.link}
        >
          <Info size={16} color={greys.muted} />
          <AppText size="sm" style={styles.linkText}>
            {t('learnMore')}
          </AppText>
        </Pressable>
      </View>
      {celebration && (
        <SpinCelebration
          entries={celebration.entries}
          onContinue={() => {
            wheel.endCelebration();
            onCelebrationContinue?.(celebration.entries);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { gap: 10 },
  actions: { minHeight: 60, justifyContent: 'center', gap: 6 },
  headline: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  note: { textAlign: 'center', color: greys.muted },
  error: { textAlign: 'center', color: tints.red },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingVertical: 8,
  },
  linkText: { flexShrink: 1, textDecorationLine: 'underline', color: greys.muted },
});
