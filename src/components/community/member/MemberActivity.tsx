import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';

import { CommunityPostCard, type CommunityPostCardProps } from '../CommunityPostCard';
import { LinkifiedText } from '../LinkifiedText';
import { MemberText } from '../MemberText';
import { MascotEmptyState } from '../page/MascotEmptyState';
import { CountBubble, pageStyles, SectionTitle } from '../page/pageParts';
import { COMMUNITY_BODY, COMMUNITY_MUTED } from '../palette';
import { localDate } from './localDate';
import type { Member } from './useMember';

const TABS = ['posts', 'comments'] as const;

export type ActivityTab = (typeof TABS)[number];

type ProfileComment = NonNullable<Member['recent_comments']>[number];

interface Props {
  member: Member;
  tab: ActivityTab;
  onSelectTab: (tab: ActivityTab) => void;
  isVoting: (postId: string) => boolean;
  card: Omit<CommunityPostCardProps, 'post'>;
}

/** What a member has written lately. */
export function MemberActivity({ member, tab, onSelectTab, isVoting, card }: Props) {
  const t = useTranslations('components.pages.community.userPage');
  const { recent_posts: posts, recent_comments: comments } = member;
  const count = tab === 'posts' ? (member.post_count ?? 0) : comments && (member.comment_count ?? 0);
  const items =
    tab === 'posts'
      ? posts.map((post) => (
          <CommunityPostCard key={post.id} {...card} post={post} isVoting={isVoting(post.id)} />
        ))
      : (comments ?? []).map((comment) => (
          <CommunityProfileCommentCard
            key={comment.id}
            comment={comment}
            onPress={() => openComment(comment)}
          />
        ));

  return (
    <>
      <View style={pageStyles.titleRow}>
        {TABS.map((choice) => (
          <FilterPill
            key={choice}
            label={t(`${choice}Title`)}
            state={choice === tab ? 'selected' : 'idle'}
            testID={`community-profile-${choice}-tab`}
            onPress={() => {
              void triggerSelection();
              onSelectTab(choice);
            }}
          />
        ))}
      </View>
      <View testID={`community-profile-${tab}`} style={styles.section}>
        <View style={pageStyles.titleRow}>
          <SectionTitle>{t(`${tab}Title`)}</SectionTitle>
          {typeof count === 'number' && <CountBubble count={count} />}
        </View>
        {items.length > 0 ? (
          items
        ) : (
          <MascotEmptyState
            pose={tab === 'posts' ? 'search' : 'chat'}
            title={t(tab === 'posts' ? 'noPosts' : 'noComments')}
            testID={`community-profile-${tab}-empty`}
          />
        )}
      </View>
    </>
  );
}

function openComment({ post_id: id }: ProfileComment) {
  if (pushOnce({ pathname: '/community/posts/[id]', params: { id, focus: 'comments' } }))
    void triggerSelection();
}

function CommunityProfileCommentCard({ comment, onPress }: { comment: ProfileComment; onPress: () => void }) {
  const t = useTranslations('components.pages.community.userPage');
  const day = localDate(comment.created_at, useLocale(), { month: 'short', day: 'numeric' });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('openCommentInPost', { title: comment.post_title })}
      testID={`community-profile-comment-${comment.id}`}
      onPress={onPress}
      style={({ pressed }) => [pageStyles.card, styles.comment, pressed && styles.pressed]}
    >
      <View style={styles.header}>
        <MemberText size={13} numberOfLines={2} style={styles.title}>
          {comment.post_title}
        </MemberText>
        <AppText size="xs" style={styles.day}>
          {day}
        </AppText>
      </View>
      <LinkifiedText
        text={comment.comment_text}
        surface="community_comment"
        numberOfLines={4}
        style={styles.text}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  comment: { gap: 6 },
  pressed: { opacity: 0.8 },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { flex: 1, fontWeight: '700', color: COMMUNITY_MUTED },
  day: { color: COMMUNITY_MUTED },
  text: { lineHeight: 22, color: COMMUNITY_BODY },
});
