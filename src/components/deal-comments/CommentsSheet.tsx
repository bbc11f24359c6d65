import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import type { CommentThread } from '@/hooks/useCommentThread';
import { useCommentWriting } from '@/hooks/useCommentWriting';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useUserProfile } from '@/hooks/useUserProfile';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import { leaveCommentMode } from '@/stores/unsent-comments-store';
import type { CommunityComment } from '@korvanta/api';

import { CommentComposer } from './CommentComposer';
import { CommentRow, TextAction } from './CommentRow';

export type CommentsSheetApi = Pick<
  CommentThread,
  | 'key'
  | 'comments'
  | 'total'
  | 'hasMore'
  | 'isLoading'
  | 'isLoadingMore'
  | 'loadError'
  | 'hasLoaded'
  | 'refresh'
  | 'loadMore'
  | 'submit'
  | 'edit'
  | 'remove'
>;

interface CommentsSheetProps {
  visible: boolean;
  /** Its first page is the caller's to ask for. */
  commentsApi: CommentsSheetApi;
  /** The start of the events' names, and what each of them carries. */
  tracking: { event: string; properties: Record<string, string> };
  emptyText?: string;
  placeholder?: string;
  onAuthorPress?: (comment: CommunityComment) => void;
  onClose: () => void;
}

const SNAP_POINTS = ['75%'];

export function CommentsSheet({ visible, onClose, ...props }: CommentsSheetProps) {
  return (
    <AppBottomSheet visible={visible} snapPoints={SNAP_POINTS} keyboardBehavior="extend" onClose={onClose}>
      <Comments {...props} />
    </AppBottomSheet>
  );
}

function Comments({
  commentsApi: thread,
  tracking,
  emptyText,
  placeholder,
  onAuthorPress,
}: Omit<CommentsSheetProps, 'visible' | 'onClose'>) {
  const t = useTranslations('components.deals.comments');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const { profile } = useUserProfile();
  const report = (deed: string, details?: object) =>
    track(`${tracking.event}_${deed}`, { ...tracking.properties, ...details });

  const writing = useCommentWriting(thread, {
    onPosted: (_, isReply) => report('posted', { is_reply: isReply }),
    onEdited: () => report('edited'),
    onRejected: (details) => report('rejected', details),
    onDeleted: () => report('deleted'),
    onDeleteFailed: showError,
  });
  function showError(message: string) {
    writing.setErrorMessage(message);
  }
  const { draftKey, replyingTo } = writing;
  // The text is kept when the sheet closes. What was written as a reply is a new comment when the sheet opens again.
  useEffect(() => () => leaveCommentMode(draftKey), [draftKey]);

  const rowActions = {
    onReply: useStableHandler((replyingTo: CommunityComment) => writing.switchTo({ replyingTo })),
    onEdit: useStableHandler((editing: CommunityComment) => writing.switchTo({ editing })),
    onDelete: useStableHandler(writing.askToDelete),
    onAuthorPress,
  };

  function askToSignIn() {
    const answer = replyingTo && (() => rowActions.onReply(replyingTo));
    useAuthSheetStore.getState().presentAuthSheet('register', answer);
  }

  const spinner = (
    <ActivityIndicator accessibilityLabel={t('title')} color={greys.faint} style={styles.notice} />
  );
  const stateOfThread = thread.isLoading ? (
    spinner
  ) : (
    <View style={styles.notice}>
      <AppText size="sm" style={styles.noticeText}>
        {thread.loadError ? t('loadError') : (emptyText ?? t('empty'))}
      </AppText>
      {thread.loadError && <TextAction label={t('retry')} color={greys.ink} onPress={thread.refresh} />}
    </View>
  );

  /** The others have yet to come. */
  const hasOnlyPosted = !thread.hasLoaded && thread.comments.length > 0;

  return (
    <View testID="comments-sheet" style={styles.fill}>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {thread.total > 0 ? t('countTitle', { count: thread.total }) : t('title')}
      </AppText>
      <BottomSheetFlatList<CommunityComment>
        data={thread.comments}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CommentRow comment={item} currentUserId={user?.id} {...rowActions} />}
        ListEmptyComponent={stateOfThread}
        ListFooterComponent={thread.isLoadingMore ? spinner : hasOnlyPosted ? stateOfThread : null}
        keyboardShouldPersistTaps="handled"
        onEndReached={thread.hasMore ? thread.loadMore : undefined}
        onEndReachedThreshold={0.4}
        style={styles.fill}
        contentContainerStyle={styles.list}
      />
      <CommentComposer
        draftKey={draftKey}
        replyingTo={replyingTo}
        editing={writing.editing}
        onCancelReply={() => writing.setMode({})}
        onCancelEdit={() => writing.switchTo({})}
        onSubmit={writing.send}
        isSubmitting={writing.isSubmitting}
        isAuthed={user !== null}
        onRequireAuth={askToSignIn}
        errorMessage={writing.errorMessage}
        currentUserAvatarUrl={profile?.avatar_url}
        currentUserName={profile?.full_name}
        placeholder={placeholder}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { paddingHorizontal: 20, paddingBottom: 12, fontWeight: '700', color: greys.ink },
  list: { gap: 14, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 24 },
  notice: { alignItems: 'center', gap: 12, paddingVertical: 32 },
  noticeText: { textAlign: 'center', color: greys.muted },
});
