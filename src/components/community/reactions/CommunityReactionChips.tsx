import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { communityReactionEmoji } from '@/lib/community/reactions';
import type { CommunityReaction } from '@korvanta/api';

import { COMMUNITY_BODY, COMMUNITY_CARD, COMMUNITY_UPVOTE_DEEP } from '../palette';

interface Props {
  /** Drawn as they come. */
  reactions: readonly CommunityReaction[];
  disabled?: boolean;
  onToggle: (key: string, reacted: boolean) => void;
}

export const CommunityReactionChips = memo(function CommunityReactionChips({ reactions, ...shared }: Props) {
  const [firstKeys] = useState(() => reactions.map(({ reaction }) => reaction));
  if (reactions.length === 0) return null;
  return (
    <View testID="community-reaction-chips" style={styles.row}>
      {reactions.map((entry) => (
        <ReactionChip
          key={entry.reaction}
          {...entry}
          {...shared}
          animateIn={!firstKeys.includes(entry.reaction)}
        />
      ))}
    </View>
  );
});

const SETTLE = { duration: 150, easing: Easing.out(Easing.cubic) };

type ChipProps = CommunityReaction & Omit<Props, 'reactions'> & { animateIn: boolean };

function ReactionChip({ reaction, count, reacted, disabled = false, onToggle, animateIn }: ChipProps) {
  const t = useTranslations('components.pages.community.reactions');
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(animateIn && !reducedMotion ? 0 : 1);
  const tilt = useSharedValue(0);
  const shownReacted = useRef(reacted);
  const emoji = communityReactionEmoji(reaction);

  useEffect(() => {
    if (animateIn) scale.set(withTiming(1, { duration: 160 }));
  }, [animateIn, scale]);

  useEffect(() => {
    const isNew = reacted && !shownReacted.current;
    shownReacted.current = reacted;
    if (!isNew || reducedMotion) return;
    scale.set(withSequence(withTiming(1.15, { duration: 90 }), withTiming(1, SETTLE)));
    tilt.set(withSequence(withTiming(-10, { duration: 80 }), withTiming(0, SETTLE)));
  }, [reacted, reducedMotion, scale, tilt]);

  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const wiggle = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.get()}deg` }] }));

  return (
    <Animated.View style={pop}>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('chipA11y', { emoji, count })}
        accessibilityState={{ selected: reacted, disabled }}
        testID={`community-reaction-chip-${reaction}`}
        disabled={disabled}
        hitSlop={4}
        onPress={() => onToggle(reaction, !reacted)}
        style={({ pressed }) => [styles.chip, reacted && styles.own, pressed && styles.pressed]}
      >
        <Animated.View style={wiggle}>
          <AppText size={18}>{emoji}</AppText>
        </Animated.View>
        <AppText size="sm" style={[styles.count, reacted && styles.ownCount]}>
          {count}
        </AppText>
      </AppPressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 34,
    paddingHorizontal: 10,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: COMMUNITY_CARD,
  },
  own: { borderColor: '#FFC49E', backgroundColor: tints.peach },
  pressed: { opacity: 0.75 },
  count: { fontWeight: '700', fontVariant: ['tabular-nums'], color: COMMUNITY_BODY },
  ownCount: { fontWeight: '800', color: COMMUNITY_UPVOTE_DEEP },
});
