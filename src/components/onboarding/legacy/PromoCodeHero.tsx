import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Copy, SquareCheckBig } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { ORANGE_CTA_FACE, ORANGE_CTA_LIP } from '@/components/design-system/raisedButtonTokens';
import { useReducedMotion } from '@/hooks/useReducedMotion';

const SHINE = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.48)', 'rgba(255, 255, 255, 0)'];
const SHINE_MARGIN = 100;
const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 };

function useSpringAtMount(from: number, to: number, damping: number, stiffness: number) {
  const isReduced = useReducedMotion();
  const value = useSharedValue(isReduced ? to : from);
  useEffect(() => {
    value.set(isReduced ? to : withSpring(to, { mass: 0.7, damping, stiffness }));
  }, [value, isReduced, to, damping, stiffness]);
  return value;
}

/** A sticker of a verified code, over which a shine passes once. */
export function PromoCodeHero() {
  const t = useTranslations();
  const isReduced = useReducedMotion();
  const [width, setWidth] = useState(0);
  const scale = useSpringAtMount(0.94, 1, 12, 170);
  const y = useSpringAtMount(8, 0, 14, 180);
  const turn = useSpringAtMount(-3, -1.2, 13, 150);
  const shineX = useSharedValue(-SHINE_MARGIN);

  useEffect(() => {
    if (width === 0 || isReduced) return;
    shineX.set(-SHINE_MARGIN);
    shineX.set(
      withDelay(420, withTiming(width + SHINE_MARGIN, { duration: 900, easing: Easing.out(Easing.cubic) })),
    );
  }, [shineX, width, isReduced]);

  const arrival = useAnimatedStyle(() => ({
    transform: [{ translateY: y.get() }, { rotate: `${turn.get()}deg` }, { scale: scale.get() }],
  }));
  const sweep = useAnimatedStyle(() => ({ transform: [{ translateX: shineX.get() }, { rotate: '18deg' }] }));

  return (
    <View style={styles.frame} testID="onboarding-promo-code-preview">
      <Animated.View
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        style={[styles.sticker, arrival]}
      >
        <View style={styles.face}>
          <Animated.View style={[styles.shine, sweep]}>
            <LinearGradient
              colors={SHINE}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
          <View style={styles.texts}>
            <View style={styles.row}>
              <SquareCheckBig size={18} color="white" />
              <AppText size="lg" {...ONE_LINE} style={styles.code}>
                GH7WB7FN
              </AppText>
            </View>
            <AppText size="xs" {...ONE_LINE} style={styles.verified}>
              {t('common.verifiedPromo')}
            </AppText>
          </View>
          <View style={[styles.row, styles.copy]}>
            <Copy size={16} color="black" />
            <AppText size="sm" {...ONE_LINE} numberOfLines={2} style={styles.copyLabel}>
              {t('components.deals.couponVerification.copyCode')}
            </AppText>
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 140, justifyContent: 'center' },
  sticker: {
    padding: 3.5,
    borderRadius: 9999,
    backgroundColor: '#FFFFFF',
    boxShadow: `0px 7px 10px ${ORANGE_CTA_LIP}3D`,
  },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    padding: 10,
    paddingLeft: 18,
    borderRadius: 9999,
    overflow: 'hidden',
    backgroundColor: ORANGE_CTA_FACE,
  },
  shine: { position: 'absolute', top: -21, bottom: -21, left: 0, width: 56 },
  texts: { maxWidth: '60%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  code: { color: '#FFFFFF', fontWeight: '700' },
  verified: { color: '#FFFFFF', fontWeight: '500', textTransform: 'uppercase' },
  copy: { flexShrink: 1, padding: 10, borderRadius: 9999, backgroundColor: '#FFFFFF' },
  copyLabel: { flexShrink: 1, color: '#000000', fontWeight: '600' },
});
