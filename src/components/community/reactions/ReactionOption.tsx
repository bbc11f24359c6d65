/*
 * Draws one tappable emoji of the reaction picker, and separately a burst of small emoji copies.
 * An option's look is the product of several shared values: its own entrance and press scale, plus
 * `open` and `chosen`, which the parent owns and animates. They meet in one animated style, so
 * each can run without resetting the others. The burst has no clock of its own and follows the
 * `progress` it is handed.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { communityReactionEmoji } from '@/lib/community/reactions';

import { COMMUNITY_UPVOTE } from '../palette';
import { SLOT_SIZE } from './pickerPlace';

interface Props {
  reaction: string;
  position: number;
  isOwn: boolean;
  isChosen: boolean;
  open: SharedValue<number>;
  /** Runs to 1 once any option has been chosen. */
  chosen: SharedValue<number>;
  onPress: () => void;
}

/**
 * Both the number of copies and the divisor that spaces them around the circle.
 */
const PARTICLES = 10;

export function ReactionOption({ reaction, position, isOwn, isChosen, open, chosen, onPress }: Props) {
  const t = useTranslations('components.pages.community.reactions');
  const reducedMotion = useReducedMotion();
  const enter = useSharedValue(0);
  const press = useSharedValue(1);
  const emoji = communityReactionEmoji(reaction);

  // Options enter one after another: position 0 waits 40 ms, position 3 waits 40 + 55 * 3 = 205
  // ms. With reduced motion there is no stagger, and `ReduceMotion.Never` keeps Reanimated from
  // skipping the short timing under the system setting.
  useEffect(() => {
    enter.set(
      reducedMotion
        ? withTiming(1, { duration: 120, reduceMotion: ReduceMotion.Never })
        : withDelay(
            40 + 55 * position,
            withTiming(1, { duration: 200, easing: Easing.out(Easing.back(1.2)) }),
          ),
    );
  }, [enter, position, reducedMotion]);

  // The shared `chosen` value is read as a launch by the picked option and as a dismissal by the
  // others. At 0.5 the picked one has risen 23 points at 1.75 times its size, still opaque, while
  // the others are at half opacity and 0.7 scale.
  const motion = useAnimatedStyle(() => {
    const launched = isChosen ? chosen.get() : 0;
    const dismissed = isChosen ? 0 : chosen.get();
    const entered = enter.get();
    return {
      opacity:
        interpolate(entered, [0, 0.4, 1], [0, 1, 1]) *
        (1 - dismissed) *
        interpolate(launched, [0, 0.7, 1], [1, 1, 0]) *
        open.get(),
      transform: [
        { translateY: 18 * (1 - entered) - 46 * launched },
        { rotate: `${-28 * (1 - entered)}deg` },
        { scale: entered * press.get() * (1 - 0.6 * dismissed) * (1 + 1.5 * launched) },
      ],
    };
  });
  const scaleTo = (scale: number, duration: number) =>
    press.set(withTiming(scale, { duration, easing: Easing.out(Easing.cubic) }));

  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={t('reactA11y', { emoji })}
      accessibilityState={{ selected: isOwn }}
      testID={`community-reaction-option-${reaction}`}
      onPressIn={() => scaleTo(1.3, 120)}
      onPressOut={() => scaleTo(1, 140)}
      onPress={onPress}
      style={styles.slot}
    >
      <Animated.View style={motion}>
        <AppText size={32}>{emoji}</AppText>
      </Animated.View>
      {isOwn && <View style={styles.dot} />}
    </AppPressable>
  );
}

interface BurstProps {
  emoji: string;
  progress: SharedValue<number>;
}

/** Small copies of an emoji that fly away from their parent's corner. */
export function ReactionBurst(props: BurstProps) {
  return Array.from({ length: PARTICLES }, (_, index) => <Particle key={index} index={index} {...props} />);
}

function Particle({ emoji, progress, index }: BurstProps & { index: number }) {
  const isOdd = index % 2 === 1;
  // Odd and even copies are nudged by different angles so the ring looks uneven: index 0 sits at
  // -0.1 rad, index 1 at about 0.63 + 0.25 = 0.88.
  const angle = (2 * Math.PI * index) / PARTICLES + (isOdd ? 0.25 : -0.1);
  // Cycles through 46, 64 and 82 points.
  const reach = 46 + 18 * (index % 3);
  const flight = useAnimatedStyle(() => {
    const share = progress.get();
    return {
      opacity: interpolate(share, [0, 0.15, 0.75, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: Math.cos(angle) * reach * share },
        { translateY: Math.sin(angle) * reach * share - 30 * share * share },
        { rotate: `${(isOdd ? 220 : -220) * share}deg` },
        { scale: interpolate(share, [0, 0.3, 1], [0.2, 0.9, 0.5]) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.particle, flight]}>
      <AppText size={18} style={styles.particleText}>
        {emoji}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slot: {
    width: SLOT_SIZE,
    height: SLOT_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SLOT_SIZE / 2,
  },
  dot: {
    position: 'absolute',
    bottom: 2,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: COMMUNITY_UPVOTE,
  },
  particle: { position: 'absolute', left: -10, top: -12, width: 26 },
  particleText: { lineHeight: 24 },
});
