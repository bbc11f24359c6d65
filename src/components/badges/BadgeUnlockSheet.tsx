import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTranslations } from 'use-intl';

import { ArrowRight, Sparkles } from '@/components/design-system/icons';
import { CelebrationHero } from '@/components/design-system/popup/celebration-hero';
import {
  type CelebrationHandle,
  CelebrationOverlay,
} from '@/components/design-system/popup/celebration-overlay';
import { useNewPlace } from '@/hooks/useNewPlace';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSuccessNotification } from '@/lib/platform/haptics';
import type { MyBadge } from '@korvanta/user-badges';

import { AnimatedMedallion } from './AnimatedMedallion';
import { CelebrationActions, COMPACT_BELOW } from './CelebrationActions';
import { Confetti } from './Confetti';
import { TierRays } from './effects/TierRays';
import { TierPill } from './TierPill';

export interface BadgeUnlockSheetProps {
  /** Each new list that is not empty is celebrated, from its first badge. */
  badges: MyBadge[];
  /** The celebration is gone, whatever closed it. */
  onDismissed: () => void;
  /** Follows `onDismissed` when the shopper chose to show the badges off. */
  onShowOff: () => void;
}

/** Celebrates badges that were just won, one after the other. */
export function BadgeUnlockSheet({ badges, onDismissed, onShowOff }: BadgeUnlockSheetProps) {
  const reducedMotion = useReducedMotion();
  const overlay = useRef<CelebrationHandle>(null);
  const showsOff = useRef(false);
  const badgeSwap = useSharedValue(1);
  const [place, setPlace] = useState({ badges, index: 0 });
  const index = place.badges === badges ? place.index : 0;
  const badge = badges[index];
  const hasNextBadge = index < badges.length - 1;
  useNewPlace(index);

  useEffect(() => {
    showsOff.current = false;
    badgeSwap.set(1);
    overlay.current?.present();
  }, [badges, badgeSwap]);

  function close(toShowOff: boolean) {
    showsOff.current = toShowOff;
    overlay.current?.dismiss();
  }

  function finishAdvance() {
    setPlace({ badges, index: index + 1 });
    requestAnimationFrame(() => badgeSwap.set(withSpring(1, { damping: 17, stiffness: 180, mass: 0.75 })));
    triggerSuccessNotification();
  }

  function advance() {
    if (reducedMotion) return finishAdvance();
    badgeSwap.set(
      withTiming(0, { duration: 130, easing: Easing.in(Easing.cubic) }, (finished) => {
        if (finished) scheduleOnRN(finishAdvance);
      }),
    );
  }

  function handleDismissed() {
    onDismissed();
    if (showsOff.current) onShowOff();
  }

  if (!badge) return null;
  return (
    <CelebrationOverlay ref={overlay} onDismissed={handleDismissed} testID="badge-unlock">
      {(open, active) => (
        <BadgeCelebrationContent
          open={open}
          active={active}
          badgeSwap={badgeSwap}
          badge={badge}
          badgeCount={badges.length}
          hasNextBadge={hasNextBadge}
          onPrimaryAction={() => (hasNextBadge ? advance() : close(true))}
          onDismiss={() => close(false)}
        />
      )}
    </CelebrationOverlay>
  );
}

interface ContentProps {
  open: SharedValue<number>;
  active: boolean;
  /** Falls to 0 and rises again between two badges. */
  badgeSwap: SharedValue<number>;
  badge: MyBadge;
  badgeCount: number;
  hasNextBadge: boolean;
  onPrimaryAction: () => void;
  onDismiss: () => void;
}

function BadgeCelebrationContent({
  open,
  active,
  badgeSwap,
  badge,
  badgeCount,
  hasNextBadge,
  onPrimaryAction,
  onDismiss,
}: ContentProps) {
  const t = useTranslations('components.profile.badges');
  const { width, height } = useWindowDimensions();
  const heroScale = height < 650 ? 0.7 : height < COMPACT_BELOW ? 0.82 : 1;

  const confettiStyle = useAnimatedStyle(() => ({ opacity: open.get() }));
  const heroStyle = useAnimatedStyle(() => ({
    opacity: open.get() * badgeSwap.get(),
    transform: [
      { translateY: (1 - open.get()) * 36 },
      { scale: (0.72 + (heroScale - 0.72) * open.get()) * (0.88 + 0.12 * badgeSwap.get()) },
    ],
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: open.get() * badgeSwap.get(),
    transform: [{ translateY: (1 - open.get()) * 24 }],
  }));
  const actionsStyle = useAnimatedStyle(() => ({
    opacity: open.get(),
    transform: [{ translateY: (1 - open.get()) * 24 }],
  }));

  return (
    <>
      <Animated.View style={[styles.confetti, confettiStyle]}>
        <Confetti width={width} height={height * 0.72} />
      </Animated.View>
      <CelebrationHero
        eyebrow={t(badgeCount > 1 ? 'unlock.titlePlural' : 'unlock.title')}
        title={badge.name}
        meta={badge.tier !== null && <TierPill tier={badge.tier} />}
        description={badge.description}
        heroScale={heroScale}
        heroStyle={heroStyle}
        contentStyle={contentStyle}
        actionsStyle={actionsStyle}
        hero={
          <>
            <TierRays tier={badge.tier} active={active} />
            <AnimatedMedallion key={badge.id} badge={badge} size="hero" alive={active} />
          </>
        }
        actions={
          <CelebrationActions
            primary={{
              label: t(hasNextBadge ? 'showcase.nextBadge' : 'unlock.showOff'),
              Icon: hasNextBadge ? ArrowRight : Sparkles,
              widths: [168, 192],
              onPress: onPrimaryAction,
              testID: 'badge-unlock-show-off',
            }}
            close={{ label: t('unlock.later'), onPress: onDismiss, testID: 'badge-unlock-close' }}
          />
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ confetti: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
