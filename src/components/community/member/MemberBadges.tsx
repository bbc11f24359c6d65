import { useIsFocused } from 'expo-router/react-navigation';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AnimatedMedallion } from '@/components/badges/AnimatedMedallion';
import { BadgeMedallion } from '@/components/badges/BadgeMedallion';
import { FeaturedBadgeTag } from '@/components/badges/FeaturedBadgeTag';
import { TierPill } from '@/components/badges/TierPill';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { ChevronDown } from '@/components/design-system/icons';
import { triggerSelection } from '@/lib/platform/haptics';
import type { MyBadge } from '@korvanta/user-badges';

import { Entrance } from '../marks/Entrance';
import { CountBubble, pageStyles, SectionTitle } from '../page/pageParts';
import { COMMUNITY_BODY, COMMUNITY_INK, COMMUNITY_MUTED, COMMUNITY_PILL } from '../palette';
import type { Member } from './useMember';

const UNFOLD = { duration: 420, easing: Easing.bezier(0.22, 1, 0.36, 1) };

interface Props {
  member: Member;
  expanded: boolean;
  onToggle: () => void;
}

/** The badges that a member shows, and at a press all of them. */
export function MemberBadges({ member: { badges, showcase }, expanded, onToggle }: Props) {
  const t = useTranslations('components.pages.community.userPage');
  const isFocused = useIsFocused();
  const angle = useSharedValue(expanded ? 180 : 0);
  useEffect(() => angle.set(withTiming(expanded ? 180 : 0, UNFOLD)), [expanded, angle]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  const count = badges.length;

  if (count === 0) {
    return (
      <View testID="community-profile-badges" style={[pageStyles.card, styles.card]}>
        <SectionTitle>{t('badgesTitle')}</SectionTitle>
        <AppText size="sm" style={styles.none}>
          {t('noBadges')}
        </AppText>
      </View>
    );
  }

  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={expanded ? t('showLessBadges') : t('viewAllBadges', { count })}
      accessibilityState={{ expanded }}
      testID="community-profile-badges"
      onPress={() => {
        void triggerSelection();
        onToggle();
      }}
      style={pageStyles.card}
    >
      <View style={[pageStyles.titleRow, styles.header]}>
        <SectionTitle>{t('badgesTitle')}</SectionTitle>
        <CountBubble count={count} label={t('badgesEarned', { count })} />
        <View style={styles.toggle}>
          <AppText size="xs" style={styles.toggleText}>
            {t(expanded ? 'showLess' : 'viewAll')}
          </AppText>
          <Animated.View style={turn}>
            <ChevronDown size={14} color={COMMUNITY_BODY} />
          </Animated.View>
        </View>
      </View>
      <GlidingHeight>
        {expanded ? (
          <Entrance key="all" delay={80} duration={360} easing={UNFOLD.easing} y={-12} style={styles.grid}>
            {badges.map((badge) => (
              <View
                key={badge.id}
                testID={`community-profile-badge-${badge.id}`}
                style={[styles.badge, styles.cell]}
              >
                <BadgeMedallion badge={badge} size="md" />
                <Caption badge={badge} />
              </View>
            ))}
          </Entrance>
        ) : (
          <Entrance key="showcase" delay={60} duration={260} style={styles.showcase}>
            {showcase.map((badge, index) => (
              <View
                key={badge.id}
                testID={`community-profile-badge-${badge.id}`}
                style={[styles.badge, styles.slot]}
              >
                <AnimatedMedallion badge={badge} size="md" index={index} alive={isFocused} />
                <Caption badge={badge} />
                {index === 0 && <FeaturedBadgeTag />}
              </View>
            ))}
          </Entrance>
        )}
      </GlidingHeight>
    </AppPressable>
  );
}

function Caption({ badge }: { badge: MyBadge }) {
  return (
    <>
      <AppText size="xs" numberOfLines={2} style={styles.name}>
        {badge.name}
      </AppText>
      {!!badge.tier && <TierPill tier={badge.tier} />}
    </>
  );
}

/** Follows the height of its content, and takes what stands below it along. */
function GlidingHeight({ children }: { children: ReactNode }) {
  const height = useSharedValue(0);
  const frame = useAnimatedStyle(() => ({ height: height.get() }));
  return (
    <Animated.View style={[styles.frame, frame]}>
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          height.set(height.get() === 0 ? layout.height : withTiming(layout.height, UNFOLD))
        }
        style={styles.framed}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  none: { color: COMMUNITY_MUTED },
  header: { flexWrap: 'wrap' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    marginLeft: 'auto',
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: COMMUNITY_PILL,
  },
  toggleText: { fontWeight: '700', color: COMMUNITY_BODY },
  frame: { marginHorizontal: -12, overflow: 'hidden' },
  framed: { position: 'absolute', top: 0, left: 0, right: 0, paddingTop: 16 },
  showcase: { flexDirection: 'row', justifyContent: 'space-evenly' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  badge: { alignItems: 'center', gap: 5 },
  slot: { width: 96, flexShrink: 1 },
  cell: { width: '25%', minWidth: 78 },
  name: { maxWidth: '100%', fontWeight: '600', textAlign: 'center', color: COMMUNITY_INK },
});
