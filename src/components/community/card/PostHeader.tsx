import MoreHorizontalGlyph from '@hugeicons/core-free-icons/MoreHorizontalIcon';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Glyph } from '@/components/design-system/Glyph';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { UNREAD_PROPS } from '@/lib/platform/keyboard-and-reader/readerReach';
import type { CommunityPost } from '@korvanta/api';

import { CommunityAuthorBadge, useCommunityAuthorNameColor } from '../CommunityAuthorBadge';
import { CommunityAvatar } from '../CommunityAvatar';
import { CommunityStaffBadge, useStaffLabel } from '../CommunityStaffBadge';
import { MemberText } from '../MemberText';
import { COMMUNITY_INK, COMMUNITY_MUTED, COMMUNITY_PILL } from '../palette';
import { useCommunityCategoryPresentation } from '../presentation';
import { useTimeAgo } from '../useTimeAgo';

const SEPARATOR_ROOM = 12;

interface Props {
  post: CommunityPost;
  isDetail: boolean;
  onOpenAuthor?: (post: CommunityPost) => void;
  onOpenMenu?: (post: CommunityPost) => void;
}

/** Who wrote a post, when and about what; and its menu. */
export function PostHeader({ post, isDetail, onOpenAuthor, onOpenMenu }: Props) {
  const t = useTranslations('components.pages.community');
  const time = useTimeAgo(post.created_at);
  const presentCategory = useCommunityCategoryPresentation();
  const category =
    post.kind === 'feedback' || post.category === 'other' ? null : presentCategory(post.category);
  const name = post.author_name || t('post.anonymousAuthor');
  const color = useCommunityAuthorNameColor(post.author_badge) ?? COMMUNITY_INK;
  const staffLabel = useStaffLabel(post.author_staff_role);
  const hasBadges = useProfileBadgesEnabled();
  // The label holds everything that the link shows: its content is not read separately, and on iOS could not be
  // reached.
  const label = [
    t('userPage.viewProfile', { name }),
    staffLabel,
    hasBadges && post.author_badge?.name,
    time,
    category?.label,
  ];

  const author = (
    <>
      <CommunityAvatar
        avatarUrl={post.author_avatar_url}
        name={name}
        size={isDetail ? 44 : 40}
        badgeProgress={post.author_badge_progress}
      />
      <View {...(onOpenAuthor && UNREAD_PROPS)} style={styles.lines}>
        <View style={styles.line}>
          <MemberText
            size={isDetail ? 16 : 15}
            numberOfLines={1}
            style={[styles.bold, { color, lineHeight: isDetail ? 20 : 19 }]}
          >
            {name}
          </MemberText>
          <CommunityStaffBadge key={post.author_staff_role && post.id} role={post.author_staff_role} />
          <CommunityAuthorBadge badge={post.author_badge} />
        </View>
        <View style={styles.meta}>
          {time && (
            <AppText size="xs" style={styles.time}>
              {time}
            </AppText>
          )}
          {category && (
            <View style={[styles.line, styles.category]}>
              <AppText aria-hidden size="xs" style={styles.separator}>
                ·
              </AppText>
              <View style={[styles.dot, { backgroundColor: category.accentColor }]} />
              <AppText
                size="xs"
                numberOfLines={1}
                style={[styles.bold, styles.category, { color: category.accentColor }]}
              >
                {category.label}
              </AppText>
            </View>
          )}
        </View>
      </View>
    </>
  );

  return (
    <View style={styles.header}>
      {onOpenAuthor ? (
        <AppPressable
          accessibilityRole="link"
          accessibilityLabel={label.filter(Boolean).join(', ')}
          testID="community-post-author"
          hitSlop={6}
          onPress={() => onOpenAuthor(post)}
          style={({ pressed }) => [styles.author, pressed && styles.dimmed]}
        >
          {author}
        </AppPressable>
      ) : (
        <View testID="community-post-author" style={styles.author}>
          {author}
        </View>
      )}
      {onOpenMenu && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('post.moreActions')}
          testID="community-post-menu"
          hitSlop={8}
          onPress={() => onOpenMenu(post)}
          style={({ pressed }) => [styles.menu, pressed && styles.menuPressed]}
        >
          <Glyph shapes={MoreHorizontalGlyph} size={22} color={COMMUNITY_MUTED} strokeWidth={3} />
        </AppPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  author: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flexShrink: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  meta: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SEPARATOR_ROOM,
    overflow: 'hidden',
  },
  // The separator hangs in the gap, so that it is out of sight when the category begins a line.
  separator: {
    position: 'absolute',
    left: -SEPARATOR_ROOM,
    width: SEPARATOR_ROOM,
    textAlign: 'center',
    color: COMMUNITY_MUTED,
  },
  bold: { fontWeight: '700' },
  time: { color: COMMUNITY_MUTED },
  category: { flexShrink: 1 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  dimmed: { opacity: 0.7 },
  menu: {
    width: 44,
    height: 44,
    marginTop: -4,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  menuPressed: { backgroundColor: COMMUNITY_PILL },
});
