import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { Entrance } from '@/components/design-system/Entrance';
import { PromoCodeAction } from '@/components/design-system/PromoCodeAction';
import { useInert } from '@/components/design-system/useInert';

import { BESIDE_MASCOT, DiscountChip, type HeroProps, HeroSparks, RISE, Scene } from './heroParts';
import { useFloat } from '../shared/useFloat';

const LEG_MS = 1500;

export function PromoCodeHero({ active }: HeroProps) {
  const t = useTranslations('components.tutorialBottomSheet.slides.promoCodes');
  const first = useFloat(active, { height: 5, legMs: LEG_MS, delayMs: 300, turn: -4 });
  const second = useFloat(active, { height: 5, legMs: LEG_MS, delayMs: 800, turn: 3 });
  return (
    <Scene style={BESIDE_MASCOT} testID="onboarding-promo-code-hero">
      <HeroSparks style={styles.sparks} />
      <Entrance y={RISE} duration={320}>
        <SampleCode active={active} />
      </Entrance>
      <View style={styles.chips}>
        <Entrance scale={0} duration={280} delay={180}>
          <Animated.View style={first}>
            <DiscountChip isLarge label={t('heroDiscount', { percent: 45 })} />
          </Animated.View>
        </Entrance>
        <Entrance scale={0} duration={280} delay={280}>
          <Animated.View style={second}>
            <DiscountChip isLarge label={t('heroDiscount', { percent: 70 })} />
          </Animated.View>
        </Entrance>
      </View>
    </Scene>
  );
}

/** The real button as a picture, which the keyboard must not reach either. */
function SampleCode({ active }: HeroProps) {
  const t = useTranslations('common');
  const slot = useInert(true);
  const float = useFloat(active, { height: 3, legMs: LEG_MS, turn: -3 });
  return (
    <View ref={slot} style={styles.slot}>
      <Animated.View style={[styles.glow, float]}>
        <PromoCodeAction code="SAVE20" verification={{ status: 'verified', label: t('verifiedPromo') }} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  sparks: { top: '9%', right: '6%' },
  slot: { width: 290, transformOrigin: 'right', transform: [{ scale: 0.76 }] },
  glow: { borderRadius: 9999, boxShadow: '0px 8px 20px rgba(251, 113, 24, 0.3)' },
  chips: { minWidth: '60%', flexDirection: 'row', justifyContent: 'space-between', gap: 6, marginTop: 18 },
});
