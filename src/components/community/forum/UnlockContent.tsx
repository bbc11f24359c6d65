import ArrowRight02Glyph from '@hugeicons/core-free-icons/ArrowRight02Icon';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { Confetti } from '@/components/badges/Confetti';
import { SunburstRays } from '@/components/badges/SunburstRays';
import { Glyph } from '@/components/design-system/Glyph';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import {
  CELEBRATION_HERO_SIZE,
  CELEBRATION_RAYS_SIZE,
  CelebrationHero,
} from '@/components/design-system/popup/celebration-hero';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import type { CommunitySubforum } from '@/lib/community/forums';
import { triggerSuccessNotification } from '@/lib/platform/haptics';

import { CommunityForumMedallion } from '../CommunityForumMedallion';

interface Props {
  /** The overlay's progress. */
  open: SharedValue<number>;
  active: boolean;
  forum: CommunitySubforum;
  onEnter: () => void;
  onDismiss: () => void;
}

const MEDALLION_SIZE = 156;
const BURST = { delay: 650, duration: 420 };
const RATTLE = [
  [-8, 60],
  [8, 70],
  [-5, 60],
  [0, 90],
] as const;

/** The locked medallion rattles and bursts away from the forum's own. */
export function UnlockContent({ open, active, forum, onEnter, onDismiss }: Props) {
  const t = useTranslations('components.pages.community.forumUnlock');
  const { width, height } = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const unlock = useSharedValue(reducedMotion ? 1 : 0);
  const rattle = useSharedValue(0);
  const [isCelebrated, setIsCelebrated] = useState(false);
  const isCompact = height < 760;
  const heroScale = height < 650 ? 0.7 : isCompact ? 0.82 : 1;

  useEffect(() => {
    if (!active || reducedMotion) return;
    const shakes = RATTLE.map(([angle, duration]) => withTiming(angle, { duration }));
    rattle.set(withDelay(350, withSequence(...shakes)));
    unlock.set(
      withDelay(BURST.delay, withTiming(1, { duration: BURST.duration, easing: Easing.out(Easing.cubic) })),
    );
    const timer = setTimeout(() => {
      setIsCelebrated(true);
      void triggerSuccessNotification();
    }, BURST.delay + BURST.duration);
    return () => clearTimeout(timer);
  }, [active, reducedMotion, rattle, unlock]);

  const heroStyle = useAnimatedStyle(() => ({
    opacity: open.get(),
    transform: [{ translateY: (1 - open.get()) * 36 }, { scale: 0.72 + (heroScale - 0.72) * open.get() }],
  }));
  const rise = useAnimatedStyle(() => ({
    opacity: open.get(),
    transform: [{ translateY: (1 - open.get()) * 24 }],
  }));
  const rays = useAnimatedStyle(() => ({
    opacity: 0.35 + 0.65 * unlock.get(),
    transform: [{ scale: 0.85 + 0.15 * unlock.get() }],
  }));
  const opened = useAnimatedStyle(() => ({
    opacity: unlock.get(),
    transform: [{ scale: 0.7 + 0.3 * unlock.get() }],
  }));
  const locked = useAnimatedStyle(() => ({
    opacity: 1 - unlock.get(),
    transform: [
      { rotate: `${rattle.get() - 18 * unlock.get()}deg` },
      { scale: 1 + 0.35 * unlock.get() },
      { translateY: -28 * unlock.get() },
    ],
  }));

  const hero = (
    <>
      <Animated.View style={[styles.layer, rays]}>
        <SunburstRays
          size={CELEBRATION_RAYS_SIZE}
          hostSize={CELEBRATION_HERO_SIZE}
          color={forum.theme.medal[1]}
          glow={forum.theme.glow}
          active={active}
        />
      </Animated.View>
      <Animated.View style={[styles.layer, opened]}>
        <CommunityForumMedallion forum={forum} size={MEDALLION_SIZE} locked={false} alive={active} />
      </Animated.View>
      <Animated.View style={[styles.layer, locked]}>
        <CommunityForumMedallion forum={forum} size={MEDALLION_SIZE} locked alive={false} />
      </Animated.View>
    </>
  );

  const actions = (
    <View style={styles.actions}>
      <View style={{ minWidth: isCompact ? 184 : 208, flexShrink: 1 }}>
        <PrimaryAction
          label={t('enter', { name: forum.shortName })}
          size={isCompact ? 'medium' : 'default'}
          leadingIcon={
            <Glyph shapes={ArrowRight02Glyph} size={isCompact ? 20 : 22} color="#FFFFFF" strokeWidth={2.2} />
          }
          testID="community-forum-unlock-enter"
          onPress={onEnter}
        />
      </View>
      <IconAction
        raised
        tone="dark"
        size={isCompact ? 56 : 64}
        hitSlop={12}
        accessibilityLabel={t('later')}
        testID="community-forum-unlock-close"
        onPress={onDismiss}
      >
        <X size={isCompact ? 30 : 34} color="#FFFFFF" />
      </IconAction>
    </View>
  );

  return (
    <>
      {isCelebrated && <Confetti width={width} height={0.72 * height} />}
      <CelebrationHero
        testID="community-forum-unlock"
        hero={hero}
        eyebrow={t('eyebrow')}
        title={forum.name}
        description={forum.description ?? t('fallback', { name: forum.shortName })}
        actions={actions}
        heroScale={heroScale}
        heroStyle={heroStyle}
        contentStyle={rise}
        actionsStyle={rise}
      />
    </>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10.5,
    maxWidth: '100%',
  },
});
