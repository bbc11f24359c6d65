import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, Keyboard, View } from 'react-native';

import type { CommentThread } from '@/hooks/useCommentThread';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { changePlace } from '@/lib/navigation/doublePress';
import type { CommunityComment, CommunityPost } from '@korvanta/api';

import { type CommentRowActions, CommunityCommentRow } from '../comments/CommunityCommentRow';
import { CommunityPostCard, type CommunityPostCardProps } from '../CommunityPostCard';
import { CommentsHeading, HiddenBanner, ThreadFooter } from './threadParts';

/** The newest comment that was written on this page, and how many were. */
export interface CommentCelebration {
  id: string;
  count: number;
}

export interface ThreadListProps {
  post: CommunityPost;
  card: Omit<CommunityPostCardProps, 'post'>;
  thread: CommentThread;
  rowActions: CommentRowActions;
  celebration: CommentCelebration;
  /** Scrolls to the comments once their place is known, and then says so. */
  onFocusedComments?: () => void;
}

interface CommentThreadRow {
  comment: CommunityComment;
  isReply: boolean;
  closesThread: boolean;
}

/** What stays in view of the thread above a new reply. */
const ABOVE_REPLY = 200;

type ScrollContent = { getInnerViewRef(): View | null };

const rowsOf = (comments: CommunityComment[]): CommentThreadRow[] =>
  comments.flatMap((comment) => [
    { comment, isReply: false, closesThread: false },
    ...(comment.replies ?? []).map((reply, index, replies) => ({
      comment: reply,
      isReply: true,
      closesThread: index === replies.length - 1,
    })),
  ]);

/** Not a recycling list: that would hand one row's "Show" on to another, and could not scroll to a new reply. */
export function ThreadList({
  post,
  card,
  thread,
  rowActions,
  celebration,
  onFocusedComments,
}: ThreadListProps) {
  const animated = !useReducedMotion();
  const list = useRef<FlatList<CommentThreadRow>>(null);
  const celebrated = useRef<View>(null);
  const [postHeight, setPostHeight] = useState(0);
  const rows = rowsOf(thread.comments);
  const scrollTo = (offset: number) => list.current?.scrollToOffset({ offset, animated });
  const showComments = useStableHandler(() => {
    // A comment comes to stand where the post's number of them was pressed.
    changePlace();
    scrollTo(postHeight);
  });

  // Before the comments are there, the list is too short to scroll that far.
  const isFocusDue = !!onFocusedComments && postHeight > 0 && (thread.hasLoaded || thread.loadError);
  const focusComments = useEffectEvent(() => {
    showComments();
    onFocusedComments?.();
  });
  useEffect(() => (isFocusDue ? onNextFrame(() => focusComments()) : undefined), [isFocusDue]);

  const showCelebrated = useEffectEvent(() => {
    if (rows[0]?.comment.id === celebration.id) return showComments();
    // The list itself only guesses where a row lies that has just come.
    const content = (list.current?.getScrollResponder() as ScrollContent | undefined)?.getInnerViewRef();
    if (content) celebrated.current?.measureLayout(content, (_x, top) => scrollTo(top - ABOVE_REPLY));
  });
  useEffect(() => (celebration.id ? onNextFrame(() => showCelebrated()) : undefined), [celebration.id]);

  const header = (
    <>
      <View onLayout={({ nativeEvent }) => setPostHeight(nativeEvent.layout.height)}>
        {post.is_hidden && <HiddenBanner />}
        <CommunityPostCard
          {...card}
          post={
            thread.hasLoaded && post.comment_count !== thread.total
              ? { ...post, comment_count: thread.total }
              : post
          }
          variant="detail"
          onOpenComments={showComments}
        />
      </View>
      <CommentsHeading thread={thread} bump={celebration.count} />
    </>
  );

  return (
    <FlatList
      ref={list}
      testID="community-post-thread"
      data={rows}
      keyExtractor={({ comment }) => comment.id}
      renderItem={({ item }) => (
        <View ref={item.comment.id === celebration.id ? celebrated : undefined} collapsable={false}>
          <CommunityCommentRow
            {...item}
            {...rowActions}
            onReply={item.isReply ? undefined : rowActions.onReply}
            isPostAuthor={item.comment.user_id === post.user_id}
            celebrate={item.comment.id === celebration.id ? celebration.count : 0}
          />
        </View>
      )}
      ListHeaderComponent={header}
      ListFooterComponent={<ThreadFooter isLoadingMore={thread.isLoadingMore} />}
      keyboardShouldPersistTaps="handled"
      // A browser takes every scroll for a drag with `keyboardDismissMode`, and would end the writing.
      onScrollBeginDrag={Keyboard.dismiss}
      onEndReached={thread.loadMore}
      onEndReachedThreshold={0.4}
    />
  );
}

function onNextFrame(step: () => void): () => void {
  const frame = requestAnimationFrame(step);
  return () => cancelAnimationFrame(frame);
}
