import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';

import { BESIDE_MASCOT, COLUMN_WIDTH, type HeroProps, Raised, RISE, Scene, useFadeOut } from './heroParts';

const APP_ICON = require('../../../../assets/images/icon.png');
const ALERTS = ['priceDrop', 'runDeal'] as const;
const REPLAY_MS = 4200;
const OVERSHOOT = Easing.out(Easing.back(1.4));

/** Two notifications that arrive, again and again. */
export function NotificationsHero({ active }: HeroProps) {
  const t = useTranslations('components.tutorialBottomSheet.slides.notifications');
  const fadeOut = useFadeOut(180);
  const [replay, setReplay] = useState(0);
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => setReplay((count) => count + 1), REPLAY_MS);
    return () => clearInterval(timer);
  }, [active]);

  return (
    <Scene style={BESIDE_MASCOT} testID="onboarding-notifications-hero">
      <Animated.View key={replay} exiting={fadeOut} style={styles.column}>
        {ALERTS.map((alert, order) => (
          <Entrance key={alert} y={RISE} duration={320} delay={250 + 650 * order} easing={OVERSHOOT}>
            <Raised depth={3} radius={18} style={styles.banner}>
              <CachedImage source={APP_ICON} style={styles.icon} />
              <View style={styles.texts}>
                <View style={styles.header}>
                  <AppText size={12} allowFontScaling={false} style={styles.app}>
                    {t('heroApp')}
                  </AppText>
                  <AppText size={11} allowFontScaling={false} style={styles.time}>
                    {t('heroNow')}
                  </AppText>
                </View>
                <AppText size={12} allowFontScaling={false} numberOfLines={2} style={styles.body}>
                  {t(`heroAlerts.${alert}`)}
                </AppText>
              </View>
            </Raised>
          </Entrance>
        ))}
      </Animated.View>
    </Scene>
  );
}

const styles = StyleSheet.create({
  column: { width: COLUMN_WIDTH, gap: 10 },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 9, padding: 9 },
  icon: { width: 30, height: 30, borderRadius: 8 },
  texts: { flex: 1 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  app: { color: greys.ink, fontWeight: '800' },
  time: { color: greys.muted },
  body: { color: greys.label, lineHeight: 15 },
});
