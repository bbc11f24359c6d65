import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PlusIcon } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { TypewriterText } from '@/components/design-system/TypewriterText';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { Chip } from '../card/PostChips';
import { Entrance } from '../marks/Entrance';
import {
  COMMUNITY_CARD,
  COMMUNITY_CARD_SHADOW,
  COMMUNITY_INK,
  COMMUNITY_MUTED,
  COMMUNITY_UPVOTE,
  COMMUNITY_UPVOTE_DEEP,
} from '../palette';
import { useCommunityKindPresentation } from '../presentation';
import { HeroFrame } from './HeroFrame';
import { CommunityReactionChips } from '../reactions/CommunityReactionChips';
import { CommunityVoteControl } from '../vote/CommunityVoteControl';

const TYPING = { startDelayMs: 250, perCharMs: 32 };
const CYCLE_MS = 3200;
const VOTE_AFTER_MS = 700;
const BEFORE_VOTE = [{ reaction: 'raised_hands', count: 4, reacted: false }];
const AFTER_VOTE = [...BEFORE_VOTE, { reaction: 'fire', count: 3, reacted: true }];

const nothing = () => {};

/** A post is typed, and its product joins it. */
export function PostHero() {
  const title = useTranslations('components.pages.community.intro.post')('example');
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return;
    const swell = withTiming(1.12, { duration: 520, easing: Easing.out(Easing.quad) });
    scale.set(
      withRepeat(withSequence(swell, withTiming(1, { duration: 520, easing: Easing.in(Easing.quad) })), -1),
    );
    return () => scale.set(1);
  }, [reducedMotion, scale]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <HeroFrame color={tints.peach}>
      <View style={styles.card}>
        <View style={styles.row}>
          <View style={[styles.centred, styles.avatar]}>
            <AppText size="sm">🙂</AppText>
          </View>
          <TypewriterText text={title} {...TYPING} size="sm" style={styles.title} />
        </View>
        <Entrance
          delay={TYPING.startDelayMs + title.length * TYPING.perCharMs + 150}
          damping={14}
          y={25}
          style={[styles.row, styles.product]}
        >
          <View style={[styles.centred, styles.thumbnail]}>
            <AppText size={22}>🍳</AppText>
          </View>
          <View>
            <View style={styles.row}>
              <AppText size={15} style={styles.price}>
                $39.99
              </AppText>
              <AppText size="xs" style={styles.oldPrice}>
                $79.99
              </AppText>
            </View>
            <AppText size={11} style={styles.discount}>
              -50%
            </AppText>
          </View>
        </Entrance>
      </View>
      <Animated.View style={[styles.centred, styles.plus, pulse]}>
        <PlusIcon size={22} color="#FFFFFF" strokeWidth={2.75} />
      </Animated.View>
    </HeroFrame>
  );
}

/** A post gets a vote and a reaction, over and over. */
export function VoteHero() {
  const t = useTranslations('components.pages.community.intro.vote');
  const presentKind = useCommunityKindPresentation();
  const reducedMotion = useReducedMotion();
  // Each cycle has two beats: before the vote and after it.
  const [beat, setBeat] = useState(0);
  const cycle = Math.floor(beat / 2);
  const hasVoted = reducedMotion || beat % 2 === 1;
  useEffect(() => {
    if (reducedMotion) return;
    const timer = setTimeout(() => setBeat(beat + 1), hasVoted ? CYCLE_MS - VOTE_AFTER_MS : VOTE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [beat, hasVoted, reducedMotion]);

  return (
    <HeroFrame color={tints.faintOrange}>
      <View style={[styles.card, styles.wide]}>
        <View style={styles.row}>
          <Chip {...presentKind('deal')} />
        </View>
        <AppText size="sm" numberOfLines={1} style={styles.title}>
          {t('example')}
        </AppText>
        <View style={[styles.row, styles.controls]}>
          <CommunityVoteControl
            itemId={`tutorial-${cycle}`}
            score={hasVoted ? 42 : 41}
            myVote={hasVoted ? 1 : 0}
            testIDPrefix="community-intro"
            onVote={nothing}
          />
          <CommunityReactionChips
            key={cycle}
            reactions={hasVoted ? AFTER_VOTE : BEFORE_VOTE}
            onToggle={nothing}
          />
        </View>
      </View>
    </HeroFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '84%',
    gap: 8,
    padding: 12,
    borderRadius: 16,
    backgroundColor: COMMUNITY_CARD,
    boxShadow: COMMUNITY_CARD_SHADOW,
  },
  wide: { minWidth: 272, paddingHorizontal: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  controls: { gap: 6 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  avatar: { width: 28, height: 28, borderRadius: 14, backgroundColor: tints.paleOrange },
  title: { flexShrink: 1, fontWeight: '700', color: COMMUNITY_INK },
  product: { padding: 8, borderRadius: 12, backgroundColor: greys.hint },
  thumbnail: { width: 40, height: 40, borderRadius: 8, backgroundColor: COMMUNITY_CARD },
  price: { fontWeight: '800', color: COMMUNITY_INK },
  oldPrice: { textDecorationLine: 'line-through', color: COMMUNITY_MUTED },
  discount: {
    alignSelf: 'flex-start',
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 8,
    overflow: 'hidden',
    fontWeight: '700',
    color: tints.green,
    backgroundColor: '#DCFCE7',
  },
  plus: {
    position: 'absolute',
    right: 16,
    bottom: 14,
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: COMMUNITY_UPVOTE,
    boxShadow: `0px 3px 0px ${COMMUNITY_UPVOTE_DEEP}`,
  },
});
