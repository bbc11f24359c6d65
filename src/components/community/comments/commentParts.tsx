import MoreHorizontalGlyph from '@hugeicons/core-free-icons/MoreHorizontalIcon';
import { useEffect } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import { tints } from '@/components/design-system/tints';
import type { CommunityComment } from '@korvanta/api';

import { CommunityAuthorBadge, useCommunityAuthorNameColor } from '../CommunityAuthorBadge';
import { CommunityStaffBadge } from '../CommunityStaffBadge';
import { MemberText } from '../MemberText';
import { COMMUNITY_INK, COMMUNITY_MUTED, COMMUNITY_UPVOTE_DEEP } from '../palette';
import { useTimeAgo } from '../useTimeAgo';

/** The glow stays for one half of this, and fades in the other. */
export const COMMENT_CELEBRATION_MS = 1800;

interface MetaProps {
  comment: CommunityComment;
  name: string;
  isPostAuthor: boolean;
  onOpenMenu: () => void;
}

/** Who wrote a comment and when; and its menu. Of a deleted one only the time is left. */
export function CommentMeta({ comment, name, isPostAuthor, onOpenMenu }: MetaProps) {
  const t = useTranslations('components.pages.community.comments');
  const time = useTimeAgo(comment.created_at);
  const isLive = !comment.is_deleted;
  const color = useCommunityAuthorNameColor(isLive ? comment.author_badge : null) ?? COMMUNITY_INK;
  return (
    <View style={styles.meta}>
      <View style={styles.wrapping}>
        <View style={styles.author}>
          <MemberText size="sm" numberOfLines={1} style={[styles.bold, { color }]}>
            {name}
          </MemberText>
          {isLive && <CommunityStaffBadge role={comment.author_staff_role} />}
          {isLive && <CommunityAuthorBadge badge={comment.author_badge} />}
          {isLive && isPostAuthor && (
            <AppText size={11} style={[styles.bold, styles.postAuthor]}>
              {t('op')}
            </AppText>
          )}
        </View>
        <View>
          <View style={styles.dot} />
          <AppText size="xs" numberOfLines={1} style={styles.muted}>
            {time}
          </AppText>
        </View>
      </View>
      {isLive && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('moreActions')}
          testID="community-comment-menu"
          hitSlop={4}
          onPress={onOpenMenu}
          style={styles.menu}
        >
          <Glyph shapes={MoreHorizontalGlyph} size={20} color={COMMUNITY_MUTED} strokeWidth={3} />
        </AppPressable>
      )}
    </View>
  );
}

/** A quiet button of a few words; without an icon it stands out by its colour. */
export function CommentButton({
  icon,
  label,
  ...props
}: PressableProps & { icon?: GlyphShapes; label: string }) {
  return (
    <AppPressable
      accessibilityRole="button"
      hitSlop={4}
      {...props}
      style={({ pressed }) => [styles.button, pressed && styles.dimmed]}
    >
      {icon && <Glyph shapes={icon} size={17} color={COMMUNITY_MUTED} strokeWidth={2} />}
      <AppText size={13} style={[styles.bold, icon ? styles.muted : styles.accent]}>
        {label}
      </AppText>
    </AppPressable>
  );
}

/** Marks a new comment for a moment, also with less motion. */
export function CommentGlow({ left }: { left: number }) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const duration = COMMENT_CELEBRATION_MS / 2;
    const reduceMotion = ReduceMotion.Never;
    opacity.set(withDelay(duration, withTiming(0, { duration, reduceMotion }), reduceMotion));
  }, [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View testID="community-comment-glow" style={[styles.glow, { left }, fade]} />;
}

const styles = StyleSheet.create({
  meta: { flexDirection: 'row', alignItems: 'flex-start' },
  wrapping: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 13,
    overflow: 'hidden',
  },
  // Stands in the gap, and so out of sight when the time begins a line of its own.
  dot: {
    position: 'absolute',
    top: '50%',
    left: -8,
    width: 2,
    height: 2,
    borderRadius: 1,
    backgroundColor: COMMUNITY_MUTED,
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: '100%', minHeight: 22 },
  bold: { fontWeight: '700' },
  muted: { color: COMMUNITY_MUTED },
  accent: { color: COMMUNITY_UPVOTE_DEEP },
  postAuthor: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    overflow: 'hidden',
    color: COMMUNITY_UPVOTE_DEEP,
    backgroundColor: tints.peach,
  },
  menu: {
    width: 36,
    height: 36,
    marginVertical: -7,
    marginRight: -6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
  dimmed: { opacity: 0.6 },
  glow: {
    position: 'absolute',
    top: 4,
    right: 8,
    bottom: 4,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#FFC49E',
    backgroundColor: tints.peach,
    pointerEvents: 'none',
  },
});
