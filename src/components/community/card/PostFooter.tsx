import Message01Glyph from '@hugeicons/core-free-icons/Message01Icon';
import { Platform, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { getPlatformShareIcon } from '@/components/design-system/icons';
import type { CommunityPost } from '@korvanta/api';

import { COMMUNITY_MUTED, COMMUNITY_PILL } from '../palette';
import { CommunityVoteControl, type Vote } from '../vote/CommunityVoteControl';

const ShareIcon = getPlatformShareIcon(Platform.OS);

interface Props {
  post: CommunityPost;
  isVoting: boolean;
  onVote: (post: CommunityPost, value: Vote) => void;
  onOpenComments?: (post: CommunityPost) => void;
  onShare?: (post: CommunityPost) => void;
}

export function PostFooter({ post, isVoting, onVote, onOpenComments, onShare }: Props) {
  const t = useTranslations('components.pages.community.post');
  const count = post.comment_count ?? 0;
  return (
    <View style={styles.footer}>
      <CommunityVoteControl
        itemId={post.id}
        score={post.vote_score}
        myVote={post.my_vote ?? 0}
        disabled={isVoting}
        onVote={(value) => onVote(post, value)}
      />
      <AppPressable
        accessibilityRole={onOpenComments ? 'button' : 'image'}
        accessibilityLabel={t('comments', { count })}
        testID="community-post-comments"
        disabled={!onOpenComments}
        hitSlop={6}
        onPress={() => onOpenComments?.(post)}
        style={({ pressed }) => [styles.comments, pressed && styles.dimmed]}
      >
        <Glyph shapes={Message01Glyph} size={20} color={greys.label} strokeWidth={2} />
        <AppText size={15} style={styles.count}>
          {count}
        </AppText>
      </AppPressable>
      {onShare && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('share')}
          testID="community-post-share"
          hitSlop={6}
          onPress={() => onShare(post)}
          style={({ pressed }) => [styles.share, pressed && styles.dimmed]}
        >
          <ShareIcon size={20} color={COMMUNITY_MUTED} />
        </AppPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  comments: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: COMMUNITY_PILL,
  },
  count: { fontWeight: '700', fontVariant: ['tabular-nums'], color: greys.label },
  share: {
    width: 40,
    height: 40,
    marginLeft: 'auto',
    marginRight: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.7 },
});
