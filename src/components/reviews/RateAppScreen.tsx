import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Star, X } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useMayMove } from '@/hooks/useMayMove';
import { goBackOr } from '@/lib/navigation/moves';
import { platformName } from '@/lib/platform/device';
import { triggerLightImpact } from '@/lib/platform/haptics';
import { openAppStoreReview } from '@/lib/reviews/storeReview';

import { AutoScrollRow, ROW_HEIGHT } from './rate-app/AutoScrollRow';
import { RATE_APP_REVIEWS } from './rate-app/sampleReviews';
import { StarRow } from './StarRow';
import { useWhenShown } from './useWhenShown';

const STORE = { storeName: platformName === 'ios' ? 'App Store' : 'Play Store' };

const leave = () => goBackOr('/(tabs)/home');

/** Strewn over the page by steps that do not line up. */
const FAINT_STARS = Array.from({ length: 20 }, (_, place) => ({
  size: 10 + ((place * 5) % 13),
  style: {
    position: 'absolute',
    top: `${2 + place * 4.9}%`,
    left: `${3 + ((place * 37) % 91)}%`,
    opacity: 0.04 + (place % 3) * 0.01,
    transform: [{ rotate: `${((place * 23) % 61) - 30}deg` }],
  } as const,
}));

export function RateAppScreen() {
  const t = useTranslations('components.app.rateApp');
  const common = useTranslations('common');
  const { track } = useAnalytics();
  const navigation = useNavigation();
  const mayMove = useMayMove();
  // A short phone shows fewer rows, not cut ones.
  const [rowsThatFit, setRowsThatFit] = useState<number>();
  useWhenShown(true, () => track('profile_rate_app_page_shown'));

  function rate() {
    void track('profile_rate_app_confirmed');
    void track('store_review_prompted', { source: 'profile', method: 'store_url', platform: platformName });
    // The shopper may have left by the time the store is open.
    void openAppStoreReview().then(() => navigation.isFocused() && leave());
  }

  function dismiss() {
    triggerLightImpact();
    void track('profile_rate_app_dismissed');
    leave();
  }

  return (
    <SafeAreaView style={styles.page}>
      {FAINT_STARS.map(({ size, style }) => (
        <View key={style.top} aria-hidden style={style}>
          <Star size={size} color="#000000" fill="#000000" />
        </View>
      ))}
      <AppPressable
        role="button"
        accessibilityLabel={common('close')}
        hitSlop={10}
        onPress={dismiss}
        style={styles.close}
        testID="rate-app-close"
      >
        <X size={20} color={greys.label} />
      </AppPressable>
      <View style={styles.header}>
        <StarRow sizes={[32, 40, 48, 40, 32]} />
        <AppText role="heading" size="2xl" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText style={styles.quiet}>{t('subtitle', STORE)}</AppText>
      </View>
      <View
        style={styles.rows}
        onLayout={({ nativeEvent }) => setRowsThatFit(Math.floor(nativeEvent.layout.height / ROW_HEIGHT))}
      >
        {RATE_APP_REVIEWS.slice(0, rowsThatFit).map((reviews, row) => (
          <AutoScrollRow
            key={row}
            reviews={reviews}
            offset={-100 * row}
            reverse={row === 1}
            active={mayMove}
          />
        ))}
      </View>
      <View style={styles.footer}>
        <PrimaryAction
          label={t('rateOnStore', STORE)}
          size="medium"
          variant="orange"
          onPress={rate}
          testID="rate-app-store"
        />
        <AppPressable role="button" onPress={dismiss} style={styles.later}>
          <AppText style={styles.quiet}>{t('maybeLater')}</AppText>
        </AppPressable>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  close: {
    alignSelf: 'flex-end',
    marginTop: 14,
    marginRight: 14,
    padding: 8,
    borderRadius: 18,
    backgroundColor: greys.fill,
  },
  header: { alignItems: 'center', gap: 8, paddingHorizontal: 24, paddingBottom: 12 },
  title: { marginTop: 8, fontWeight: '700', textAlign: 'center', color: greys.ink },
  quiet: { textAlign: 'center', color: greys.muted },
  rows: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  footer: { alignSelf: 'center', width: '100%', maxWidth: 480, paddingHorizontal: 24, paddingVertical: 12 },
  later: { alignSelf: 'center', marginTop: 4, padding: 12 },
});
