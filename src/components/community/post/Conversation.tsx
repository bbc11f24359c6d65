import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useCommentWriting } from '@/hooks/useCommentWriting';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useUserProfile } from '@/hooks/useUserProfile';
import { triggerSelection, triggerSuccessNotification } from '@/lib/platform/haptics';
import { announce } from '@/lib/platform/keyboard-and-reader/announce';
import type { CommunityComment } from '@korvanta/api';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES, postEventProperties } from '@korvanta/community-analytics';

import { COMMENT_CELEBRATION_MS } from '../comments/commentParts';
import {
  CommunityCommentComposer,
  type CommunityCommentComposerHandle,
} from '../comments/CommunityCommentComposer';
import type { CommentRowActions } from '../comments/CommunityCommentRow';
import { askToSignIn } from '../page/pageRoute';
import { COMMUNITY_CARD } from '../palette';
import { type CommentCelebration, ThreadList, type ThreadListProps } from './ThreadList';
import { useCommentMenu } from './useCommentMenu';
import { useCommentReactions } from './useCommentReactions';

type Props = Omit<ThreadListProps, 'rowActions' | 'celebration'> & Pick<CommentRowActions, 'onOpenAuthor'>;

/** A post with its comments, the bar to write in, and all that can be done with a comment. */
export function Conversation({ onOpenAuthor, ...listProps }: Props) {
  const { post, thread } = listProps;
  const { track } = useAnalytics();
  const { user } = useAuth();
  const { profile } = useUserProfile();
  const bottomInset = useInsetBelowBar();
  const composer = useRef<CommunityCommentComposerHandle>(null);
  const [beginnings, setBeginnings] = useState(0);
  const [celebration, celebrate] = useCelebration();
  const report = (event: string, details?: object) =>
    track(event, { ...postEventProperties(post, COMMUNITY_SOURCES.post), ...details });

  const listeners = {
    onPosted(comment: CommunityComment, isReply: boolean) {
      void triggerSuccessNotification();
      celebrate(comment.id);
      // The new comment appears away from the field, where a screen reader would not notice it.
      announce(comment.comment_text);
      report(COMMUNITY_EVENTS.commentPosted, { is_reply: isReply });
    },
    onEdited: () => report(COMMUNITY_EVENTS.commentEdited),
    onRejected: (details: object) => report(COMMUNITY_EVENTS.commentRejected, details),
    onDeleted: () => report(COMMUNITY_EVENTS.commentDeleted),
    onDeleteFailed: (message: string) => showToast(message, { tone: 'error' }),
  };
  const writing = useCommentWriting(thread, listeners, useIsFocused());

  const begin = useStableHandler((mode: Parameters<typeof writing.switchTo>[0]) => {
    writing.switchTo(mode);
    setBeginnings(beginnings + 1);
  });
  // Only after the draw: a menu that closes with it hands the focus back to its button.
  useEffect(() => {
    if (beginnings > 0) requestAnimationFrame(() => composer.current?.focus());
  }, [beginnings]);

  const onReply = useStableHandler((replyingTo: CommunityComment) => {
    if (!user) return askToSignIn();
    void triggerSelection();
    begin({ replyingTo });
  });
  const { onReact, onToggleReaction, picker } = useCommentReactions(post.id, thread.patchComment);
  const { onOpenMenu, sheets } = useCommentMenu(post.id, {
    onReply,
    onEdit: (editing) => begin({ editing }),
    onDelete: writing.askToDelete,
  });

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.sheet}>
      <ThreadList
        {...listProps}
        celebration={celebration}
        rowActions={{ onReply, onOpenMenu, onOpenAuthor, onReact, onToggleReaction }}
      />
      <CommunityCommentComposer
        ref={composer}
        draftKey={writing.draftKey}
        replyingTo={writing.replyingTo}
        editing={writing.editing}
        errorMessage={writing.errorMessage}
        onCancelMode={() => writing.switchTo({})}
        onSubmit={writing.send}
        isSubmitting={writing.isSubmitting}
        isAuthed={user !== null}
        onRequireAuth={askToSignIn}
        avatarUrl={profile?.avatar_url}
        name={profile?.full_name}
        bottomInset={bottomInset}
      />
      {picker}
      {sheets}
    </KeyboardAvoidingView>
  );
}

/** The comment is forgotten once it has been celebrated, or its row would do it again each time it is drawn anew. */
function useCelebration() {
  const [celebration, setCelebration] = useState<CommentCelebration>({ id: '', count: 0 });
  const { count } = celebration;
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => setCelebration({ id: '', count }), COMMENT_CELEBRATION_MS + 400);
    return () => clearTimeout(timer);
  }, [count]);
  return [celebration, (id: string) => setCelebration({ id, count: count + 1 })] as const;
}

function useInsetBelowBar(): number {
  const { bottom } = useSafeAreaInsets();
  const [hasKeyboard, setHasKeyboard] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setHasKeyboard(true)),
      Keyboard.addListener('keyboardDidHide', () => setHasKeyboard(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return hasKeyboard ? 0 : bottom;
}

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: COMMUNITY_CARD } });
