import ArrowDown02Glyph from '@hugeicons/core-free-icons/ArrowDown02Icon';
import ArrowUp02Glyph from '@hugeicons/core-free-icons/ArrowUp02Icon';
import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerLightImpact, triggerSelection } from '@/lib/platform/haptics';

import {
  COMMUNITY_DOWNVOTE,
  COMMUNITY_DOWNVOTE_SURFACE,
  COMMUNITY_PILL,
  COMMUNITY_UPVOTE,
  COMMUNITY_UPVOTE_DEEP,
} from '../palette';
import { RollingScore } from './RollingScore';
import { useVoteMotion } from './useVoteMotion';
import { VoteBurst } from './VoteBurst';

export type Vote = -1 | 0 | 1;

interface Props {
  itemId: string;
  score: number;
  myVote: Vote;
  onVote: (value: Vote) => void;
  /** The arrows then only read as busy: a browser would take the keyboard's focus from a disabled one. */
  disabled?: boolean;
  testIDPrefix?: string;
}

const UP_COLORS = ['#FF8A3D', COMMUNITY_UPVOTE];
const UP_REACH = { top: 10, bottom: 10, left: 10, right: 4 };
const DOWN_REACH = { top: 10, bottom: 10, left: 4, right: 10 };
const INK = { 1: '#FFFFFF', 0: greys.label, '-1': COMMUNITY_DOWNVOTE };
const FADE = { duration: 160, reduceMotion: ReduceMotion.Never };

/** The vote pill. It holds no vote of its own: score and fill follow what its owner passes. */
export const CommunityVoteControl = memo(function CommunityVoteControl({
  itemId,
  score,
  myVote,
  onVote,
  disabled = false,
  testIDPrefix = 'community-post',
}: Props) {
  const t = useTranslations('components.pages.community.votes');
  const reducedMotion = useReducedMotion();
  const { pillStyle, upStyle, downStyle, playUp, playDown } = useVoteMotion();
  const [burst, setBurst] = useState({ itemId, count: 0 });
  if (burst.count > 0 && burst.itemId !== itemId) setBurst({ itemId, count: 0 });
  const color = INK[myVote];

  function pressUp() {
    if (disabled) return;
    const isCast = myVote !== 1;
    void (isCast ? triggerLightImpact() : triggerSelection());
    if (!reducedMotion) playUp(isCast);
    if (!reducedMotion && isCast) setBurst({ itemId, count: burst.count + 1 });
    onVote(isCast ? 1 : 0);
  }

  function pressDown() {
    if (disabled) return;
    const isCast = myVote !== -1;
    void triggerSelection();
    if (!reducedMotion) playDown(isCast);
    onVote(isCast ? -1 : 0);
  }

  return (
    // Takes what the arrows leave, a second press during a vote above all, so that the card around it stays closed.
    <Pressable accessible={false} tabIndex={-1} testID={`${testIDPrefix}-votes`}>
      <Animated.View style={[styles.pill, pillStyle]}>
        <Fill isOn={myVote === -1} itemId={itemId}>
          <View style={[styles.fill, styles.down]} />
        </Fill>
        <Fill isOn={myVote === 1} itemId={itemId}>
          <View style={[styles.fill, styles.upEdge]} />
          <LinearGradient colors={UP_COLORS} style={[styles.fill, styles.up]} />
        </Fill>
        {burst.count > 0 && <VoteBurst count={burst.count} />}
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('upvoteA11y')}
          accessibilityState={{ selected: myVote === 1, busy: disabled }}
          testID={`${testIDPrefix}-upvote`}
          hitSlop={UP_REACH}
          onPress={pressUp}
          style={styles.arrow}
        >
          <Animated.View style={upStyle}>
            <Glyph shapes={ArrowUp02Glyph} size={22} color={color} strokeWidth={2.2} />
          </Animated.View>
        </AppPressable>
        <RollingScore value={score} resetKey={itemId} color={color} testID={`${testIDPrefix}-score`} />
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('downvoteA11y')}
          accessibilityState={{ selected: myVote === -1, busy: disabled }}
          testID={`${testIDPrefix}-downvote`}
          hitSlop={DOWN_REACH}
          onPress={pressDown}
          style={styles.arrow}
        >
          <Animated.View style={downStyle}>
            <Glyph shapes={ArrowDown02Glyph} size={22} color={color} strokeWidth={2.2} />
          </Animated.View>
        </AppPressable>
      </Animated.View>
    </Pressable>
  );
});

/** Fades with the vote, but not when a list reuses the pill for another post. */
function Fill({ isOn, itemId, children }: { isOn: boolean; itemId: string; children: ReactNode }) {
  const opacity = useSharedValue(Number(isOn));
  const shown = useRef({ isOn, itemId });
  useEffect(() => {
    const before = shown.current;
    shown.current = { isOn, itemId };
    if (before.isOn !== isOn)
      opacity.set(before.itemId === itemId ? withTiming(Number(isOn), FADE) : Number(isOn));
  }, [isOn, itemId, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.fill, fade]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderRadius: 22,
    backgroundColor: COMMUNITY_PILL,
  },
  fill: { ...StyleSheet.absoluteFill, borderRadius: 22, pointerEvents: 'none' },
  down: { borderWidth: 1, borderColor: '#D6D9FF', backgroundColor: COMMUNITY_DOWNVOTE_SURFACE },
  upEdge: { backgroundColor: COMMUNITY_UPVOTE_DEEP },
  up: { bottom: 2 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
