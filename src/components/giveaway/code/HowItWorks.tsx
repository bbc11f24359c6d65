import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

const STEPS = [1, 2, 3] as const;

export function HowItWorks() {
  const t = useTranslations('components.profile.giveawayCode');
  return (
    <View>
      <AppText accessibilityRole="header" size="xs" style={styles.heading}>
        {t('howItWorks')}
      </AppText>
      {STEPS.map((step) => (
        <Animated.View key={step} entering={FadeIn.duration(180).delay((step - 1) * 40)} style={styles.step}>
          <View style={styles.rail}>
            <View style={styles.marker}>
              <AppText size="sm" style={styles.number}>
                {step}
              </AppText>
            </View>
            {step < STEPS.length && <View style={styles.connector} />}
          </View>
          <View style={styles.texts}>
            <AppText size="base" style={styles.label}>
              {t(`step${step}Title`)}
            </AppText>
            <AppText size="sm" style={styles.sub}>
              {t(`step${step}Subtitle`)}
            </AppText>
          </View>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    marginBottom: 16,
    fontWeight: '700',
    letterSpacing: 1.2,
    textTransform: 'uppercase',
    color: greys.muted,
  },
  step: { flexDirection: 'row', gap: 14 },
  rail: { alignItems: 'center' },
  marker: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: greys.ink,
  },
  number: { fontWeight: '700', color: '#FFFFFF' },
  connector: { flexGrow: 1, width: 1.5, minHeight: 48, backgroundColor: greys.line },
  texts: { flex: 1, gap: 2, paddingVertical: 4 },
  label: { fontWeight: '600', color: greys.ink },
  sub: { color: greys.muted },
});
