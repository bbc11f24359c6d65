import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSpring,
  withTiming,
  type EasingFunction,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { Mascot } from '@/components/design-system/artwork/Mascot';
import { CachedImage } from '@/components/design-system/CachedImage';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { IMAGE_URLS } from '@korvanta/constants';

const PHONE_HEIGHT = 278;
const TABLET_HEIGHT = 260;
const LEAST_SHARE = 0.4;

const thereAndBack = (delay: number, duration: number, easing: EasingFunction) =>
  withDelay(delay, withRepeat(withTiming(1, { duration, easing: Easing.inOut(easing) }), 2, true));

/** Both enter whenever the screen comes to the front, sway once, and rest. */
function useHeroMotion() {
  const isStill = useReducedMotion();
  const giftEntrance = useSharedValue(isStill ? 1 : 0);
  const confettiEntrance = useSharedValue(isStill ? 1 : 0);
  const giftFloat = useSharedValue(0);
  const confettiDrift = useSharedValue(0);

  useFocusEffect(
    useCallback(() => {
      giftEntrance.set(isStill ? 1 : 0);
      confettiEntrance.set(isStill ? 1 : 0);
      giftFloat.set(0);
      confettiDrift.set(0);
      if (isStill) return;
      giftEntrance.set(withSpring(1, { damping: 13, stiffness: 150, mass: 0.8 }));
      confettiEntrance.set(withTiming(1, { duration: 500, easing: Easing.out(Easing.cubic) }));
      giftFloat.set(thereAndBack(550, 2400, Easing.cubic));
      confettiDrift.set(thereAndBack(500, 4400, Easing.ease));
      return () => {
        for (const value of [giftEntrance, confettiEntrance, giftFloat, confettiDrift])
          cancelAnimation(value);
      };
    }, [isStill, giftEntrance, confettiEntrance, giftFloat, confettiDrift]),
  );

  const gift = useAnimatedStyle(() => {
    const entered = Math.min(Math.max(giftEntrance.get(), 0), 1);
    const float = giftFloat.get();
    return {
      opacity: entered,
      transform: [
        { translateY: 14 * (1 - entered) - 6 * float },
        { rotate: `${-0.8 + 1.6 * float}deg` },
        { scale: (0.92 + 0.08 * entered) * (1 + 0.012 * float) },
      ],
    };
  });
  const confetti = useAnimatedStyle(() => ({
    opacity: confettiEntrance.get(),
    transform: [
      { translateX: -2 + 4 * confettiDrift.get() },
      { translateY: 2 - 5 * confettiDrift.get() },
      { scale: 0.96 + 0.04 * confettiEntrance.get() },
    ],
  }));
  return { gift, confetti };
}

/** The mascot with its gift under confetti. On a short phone it gives way to the buttons. */
export function LandingHero({ isTablet }: { isTablet: boolean }) {
  const t = useTranslations('components.auth.landing');
  const motion = useHeroMotion();
  const [height, setHeight] = useState(0);
  const share = height / PHONE_HEIGHT;
  const confettiBox = { top: -12 * share, height: 294 * share, width: (294 * share * 10) / 7 };

  return (
    <View
      style={[styles.hero, isTablet ? styles.fixed : styles.yielding]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <Animated.View aria-hidden style={[styles.layer, confettiBox, motion.confetti]}>
        <CachedImage
          source={IMAGE_URLS.goldConfetti}
          style={StyleSheet.absoluteFill}
          contentFit="contain"
          cachePolicy="memory-disk"
          showLoadingPlaceholder={false}
        />
      </Animated.View>
      <Animated.View
        accessible
        role="img"
        aria-label={t('giftIllustrationLabel')}
        style={[styles.layer, motion.gift]}
      >
        <Mascot pose="gift" height={230 * share} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  fixed: { height: TABLET_HEIGHT },
  yielding: { flexGrow: 1, minHeight: PHONE_HEIGHT * LEAST_SHARE, maxHeight: PHONE_HEIGHT },
  layer: { position: 'absolute' },
});
