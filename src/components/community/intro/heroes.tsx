import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { BadgeMedallion } from '@/components/badges/BadgeMedallion';
import { GAME_COLORS } from '@/components/badges/gameColors';
import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { type CommunitySubforum, isCommunitySubforumLocked } from '@/lib/community/forums';
import { COMMUNITY_SUBFORUM_THEMES } from '@korvanta/constants';
import type { MyBadge } from '@korvanta/user-badges';

import { CommunityForumMedallion } from '../CommunityForumMedallion';
import { Entrance } from '../marks/Entrance';
import { KorvantaMascot } from '../marks/KorvantaMascot';
import { COMMUNITY_CARD, COMMUNITY_CARD_SHADOW, COMMUNITY_MUTED } from '../palette';
import { useCommunitySubforums } from '../useCommunitySubforums';
import { HeroFrame } from './HeroFrame';

const MONEY = [
  { glyph: '💸', x: -112 },
  { glyph: '🏷\uFE0F', x: 96 },
  { glyph: '💰', x: -70 },
  { glyph: '🪙', x: 124 },
  { glyph: '💵', x: 64 },
];
const RISE_MS = 3500;
const TILE_COLORS = [tints.paleOrange, tints.paleAmber, '#F3E8FF', '#DBEAFE', '#FFE4E6'];

export function CommunityHero() {
  return (
    <HeroFrame color={tints.peach} grounded>
      {MONEY.map((money, index) => (
        <FloatingMoney key={money.glyph} {...money} delay={(index * RISE_MS) / MONEY.length} />
      ))}
      <KorvantaMascot pose="wave" height={140} />
    </HeroFrame>
  );
}

function FloatingMoney({ glyph, x, delay }: { glyph: string; x: number; delay: number }) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    const rise = withRepeat(withTiming(1, { duration: RISE_MS, easing: Easing.linear }), -1);
    progress.set(reducedMotion ? 0.5 : withDelay(delay, rise));
    return () => progress.set(0);
  }, [delay, progress, reducedMotion]);
  const float = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.15, 0.75, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: x },
      { translateY: 20 - 120 * progress.get() },
      { rotate: `${(progress.get() - 0.5) * 24}deg` },
    ],
  }));
  return (
    <Animated.View style={[styles.money, float]}>
      <AppText size={26}>{glyph}</AppText>
    </Animated.View>
  );
}

export function ForumsHero({ forums }: { forums: readonly CommunitySubforum[] }) {
  const { clockOffsetMs } = useCommunitySubforums();
  const [now] = useState(Date.now);
  const theme = forums[0]?.theme ?? COMMUNITY_SUBFORUM_THEMES['midnight-gold'];
  return (
    <HeroFrame>
      <LinearGradient colors={theme.background} style={StyleSheet.absoluteFill} />
      <View style={styles.forums}>
        {forums.slice(0, 3).map((forum, index) => (
          <Entrance key={forum.slug} delay={120 + 120 * index} damping={13} y={25} style={styles.forum}>
            <CommunityForumMedallion
              forum={forum}
              size={index === 1 ? 76 : 64}
              locked={isCommunitySubforumLocked(forum, now + clockOffsetMs)}
            />
            <AppText size="xs" numberOfLines={1} style={styles.forumName}>
              {forum.shortName}
            </AppText>
          </Entrance>
        ))}
      </View>
    </HeroFrame>
  );
}

export function GuidesHero() {
  const t = useTranslations('components.pages.community.tabs');
  return (
    <HeroFrame color="#EEF0FF" grounded>
      <View style={styles.track}>
        <AppText size="sm" numberOfLines={1} style={styles.segment}>
          {t('community')}
        </AppText>
        <AppText size="sm" numberOfLines={1} style={[styles.segment, styles.selected]}>
          {t('news')}
        </AppText>
      </View>
    </HeroFrame>
  );
}

export function BadgesHero({ mosaic }: { mosaic: readonly MyBadge[] }) {
  if (mosaic.length === 0) {
    return (
      <HeroFrame color={tints.paleAmber} grounded>
        <KorvantaMascot pose="wave" height={136} />
      </HeroFrame>
    );
  }
  return (
    <HeroFrame style={styles.mosaic}>
      {mosaic.map((badge, index) => (
        <View
          key={badge.id}
          style={[styles.tile, { backgroundColor: TILE_COLORS[index % TILE_COLORS.length] }]}
        >
          <BadgeMedallion badge={badge} size="md" />
        </View>
      ))}
    </HeroFrame>
  );
}

const styles = StyleSheet.create({
  money: { position: 'absolute', bottom: 20 },
  forums: { flexDirection: 'row', alignItems: 'flex-end', gap: 18 },
  forum: { alignItems: 'center', gap: 10 },
  forumName: { maxWidth: 92, fontWeight: '700', color: 'rgba(255, 255, 255, 0.88)' },
  track: {
    flexDirection: 'row',
    marginBottom: 56,
    padding: 4,
    borderRadius: 22,
    backgroundColor: COMMUNITY_CARD,
    boxShadow: COMMUNITY_CARD_SHADOW,
  },
  segment: { paddingHorizontal: 14, lineHeight: 36, fontWeight: '700', color: COMMUNITY_MUTED },
  selected: { borderRadius: 18, overflow: 'hidden', color: '#FFFFFF', backgroundColor: GAME_COLORS.primary },
  mosaic: { flexDirection: 'row', alignItems: 'stretch' },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
