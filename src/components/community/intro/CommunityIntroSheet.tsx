import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { GameButton } from '@/components/badges/GameButton';
import { GAME_COLORS } from '@/components/badges/gameColors';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { tints } from '@/components/design-system/tints';
import {
  TYPEWRITER_GAP_MS,
  TYPEWRITER_PER_CHAR_MS,
  TYPEWRITER_TITLE_START_DELAY,
  TypewriterText,
} from '@/components/design-system/TypewriterText';
import { useNewPlace } from '@/hooks/useNewPlace';
import type { CommunitySubforum } from '@/lib/community/forums';
import { isEarned, type MyBadge } from '@korvanta/user-badges';

import { Entrance } from '../marks/Entrance';
import { COMMUNITY_BODY, COMMUNITY_INK, COMMUNITY_MUTED } from '../palette';
import { BadgesHero, CommunityHero, ForumsHero, GuidesHero } from './heroes';
import { PostHero, VoteHero } from './postHeroes';

interface StepsProps {
  showWelcome?: boolean;
  forums: CommunitySubforum[] | null;
  /** Tells of the guides as having moved, to those who knew them elsewhere. */
  guidesMoved: boolean;
  showBadges: boolean;
  badges: readonly MyBadge[] | null;
  onViewBadges: () => void;
  onClose: () => void;
}

const MOSAIC_SIZE = 5;
const DOT_SLOT = 18;

/** Shows a shopper around the community. Each opening starts at the first step. */
export function CommunityIntroSheet({
  visible,
  onDismissed,
  ...props
}: StepsProps & { visible: boolean; onDismissed: () => void }) {
  return (
    <AppBottomSheet visible={visible} onClose={props.onClose} onClosed={onDismissed}>
      <Steps {...props} />
    </AppBottomSheet>
  );
}

function Steps({
  showWelcome = true,
  forums,
  guidesMoved,
  showBadges,
  badges,
  onViewBadges,
  onClose,
}: StepsProps) {
  const t = useTranslations('components.pages.community.intro');
  const insets = useSafeAreaInsets();
  const [wantedIndex, setWantedIndex] = useState(0);
  const earned = (badges ?? []).filter(isEarned);
  const mosaic = (earned.length > 0 ? earned : (badges ?? [])).slice(0, MOSAIC_SIZE);

  const steps = (
    [
      { key: 'community', hero: showWelcome && <CommunityHero /> },
      { key: 'post', hero: <PostHero /> },
      { key: 'vote', hero: <VoteHero /> },
      { key: 'forums', hero: !!forums?.length && <ForumsHero forums={forums} /> },
      { key: guidesMoved ? 'guides' : 'guidesNew', hero: <GuidesHero /> },
      { key: 'badges', hero: showBadges && <BadgesHero mosaic={mosaic} /> },
    ] as const
  ).filter(({ hero }) => hero);
  const index = Math.min(wantedIndex, steps.length - 1);
  const isLast = index === steps.length - 1;
  const { key, hero } = steps[index]!;
  useNewPlace(key);
  const title = t(`${key}.title`);

  function proceed() {
    if (!isLast) return setWantedIndex(index + 1);
    onClose();
    if (key === 'badges') onViewBadges();
  }

  return (
    <BottomSheetScrollView
      testID="community-intro-sheet"
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(insets.bottom, 16) }]}
    >
      <Entrance key={key} x={16}>
        {hero}
      </Entrance>
      <View accessibilityLiveRegion="polite" style={styles.texts}>
        <AppText size="xs" style={styles.pill}>
          {t(`${key}.pill`)}
        </AppText>
        <TypewriterText
          accessibilityRole="header"
          text={title}
          size="xl"
          startDelayMs={TYPEWRITER_TITLE_START_DELAY}
          style={styles.title}
        />
        <Entrance
          key={key}
          delay={TYPEWRITER_TITLE_START_DELAY + title.length * TYPEWRITER_PER_CHAR_MS + TYPEWRITER_GAP_MS}
          duration={280}
        >
          <AppText size={15} style={styles.body}>
            {key === 'badges' && earned.length > 0
              ? t('badges.bodyEarned', { count: earned.length })
              : t(`${key}.body`)}
          </AppText>
        </Entrance>
      </View>
      <ProgressDots count={steps.length} index={index} />
      <View>
        <GameButton
          label={t(!isLast ? 'next' : key === 'badges' ? 'seeBadges' : 'done')}
          testID="community-intro-primary"
          onPress={proceed}
        />
        <Pressable
          accessibilityRole="button"
          testID="community-intro-secondary"
          onPress={onClose}
          style={styles.leave}
        >
          <AppText size={15} style={styles.leaveText}>
            {t(isLast ? 'later' : 'skip')}
          </AppText>
        </Pressable>
      </View>
    </BottomSheetScrollView>
  );
}

function ProgressDots({ count, index }: { count: number; index: number }) {
  const offset = useSharedValue(index * DOT_SLOT);
  useEffect(() => {
    offset.set(withTiming(index * DOT_SLOT, { duration: 320, easing: Easing.out(Easing.cubic) }));
  }, [index, offset]);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <View aria-hidden style={styles.dots}>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={styles.dot} />
      ))}
      <Animated.View style={[styles.current, slide]} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 4 },
  texts: { alignItems: 'center', gap: 8, minHeight: 132 },
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
    fontWeight: '700',
    letterSpacing: 0.6,
    textTransform: 'uppercase',
    color: GAME_COLORS.primary,
    backgroundColor: tints.paleOrange,
  },
  title: { textAlign: 'center', color: COMMUNITY_INK },
  body: { lineHeight: 21, textAlign: 'center', color: COMMUNITY_BODY },
  dots: { flexDirection: 'row', alignSelf: 'center' },
  dot: {
    width: 7,
    height: 7,
    marginHorizontal: (DOT_SLOT - 7) / 2,
    borderRadius: 4,
    backgroundColor: greys.line,
  },
  current: {
    position: 'absolute',
    left: -1,
    width: 20,
    height: 7,
    borderRadius: 4,
    backgroundColor: GAME_COLORS.primary,
  },
  leave: { height: 44, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  leaveText: { fontWeight: '600', color: COMMUNITY_MUTED },
});
