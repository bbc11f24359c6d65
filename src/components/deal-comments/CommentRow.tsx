import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { LinkifiedText } from '@/components/community/LinkifiedText';
import { MemberText } from '@/components/community/MemberText';
import { useTimeAgo } from '@/components/community/useTimeAgo';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { ITALIC } from '@/components/design-system/typography';
import type { CommunityComment } from '@korvanta/api';

import { CommentAvatar } from './CommentAvatar';

type CommentAction = (comment: CommunityComment) => void;

interface Props {
  comment: CommunityComment;
  currentUserId?: string;
  isReply?: boolean;
  onReply?: CommentAction;
  onEdit?: CommentAction;
  onDelete: CommentAction;
  onAuthorPress?: CommentAction;
}

/** A comment with its replies. */
export const CommentRow = memo(function CommentWithReplies({ comment, isReply, onReply, ...shared }: Props) {
  const t = useTranslations('components.deals.comments');
  const { currentUserId, onEdit, onDelete, onAuthorPress } = shared;
  const { id } = comment;
  const time = useTimeAgo(comment.created_at);
  const name = comment.author_name?.trim() || t('anonymous');
  const isOwn = currentUserId !== undefined && currentUserId === comment.user_id;

  const linked = (testID: string, content: ReactNode) =>
    onAuthorPress ? (
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={name}
        testID={testID}
        onPress={() => onAuthorPress(comment)}
      >
        {content}
      </Pressable>
    ) : (
      <View testID={testID}>{content}</View>
    );

  const action = (deed: 'reply' | 'edit' | 'delete', onPress?: CommentAction) =>
    onPress && (
      <TextAction
        label={t(deed)}
        color={deed === 'delete' ? tints.red : greys.muted}
        testID={`comment-${deed}-${id}`}
        onPress={() => onPress(comment)}
      />
    );

  return (
    <View style={styles.row}>
      {linked(
        `comment-author-avatar-${id}`,
        <CommentAvatar name={name} avatarUrl={comment.author_avatar_url} size={isReply ? 26 : 32} />,
      )}
      <View style={styles.column}>
        <View style={styles.header}>
          <View style={styles.author}>
            {linked(
              `comment-author-${id}`,
              <MemberText size="sm" numberOfLines={1} style={styles.name}>
                {name}
              </MemberText>,
            )}
          </View>
          <AppText size="xs" style={[styles.muted, styles.time]}>
            {time}
          </AppText>
        </View>
        {comment.is_deleted ? (
          <AppText size="sm" style={[styles.muted, styles.deleted]}>
            {t('deleted')}
          </AppText>
        ) : (
          <>
            <LinkifiedText text={comment.comment_text} surface="deal_comment" size="sm" style={styles.text} />
            <View style={styles.actions}>
              {action('reply', onReply)}
              {isOwn && action('edit', onEdit)}
              {isOwn && action('delete', onDelete)}
            </View>
          </>
        )}
        {comment.replies?.map((reply) => (
          <View key={reply.id} style={styles.reply}>
            <CommentRow comment={reply} isReply {...shared} />
          </View>
        ))}
      </View>
    </View>
  );
});

interface TextActionProps {
  label: string;
  color: string;
  testID?: string;
  onPress: () => void;
}

export function TextAction({ label, color, testID, onPress }: TextActionProps) {
  return (
    <AppPressable accessibilityRole="button" testID={testID} hitSlop={8} onPress={() => onPress()}>
      <AppText size={13} style={[styles.action, { color }]}>
        {label}
      </AppText>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  column: { flex: 1, minWidth: 0, gap: 2 },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  author: { flexShrink: 1, minWidth: 0 },
  time: { flexShrink: 0 },
  name: { fontWeight: '600', color: greys.ink },
  muted: { color: greys.muted },
  deleted: ITALIC,
  text: { lineHeight: 20, color: greys.label },
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 18 },
  action: { paddingVertical: 3, fontWeight: '600' },
  reply: { marginTop: 10 },
});
