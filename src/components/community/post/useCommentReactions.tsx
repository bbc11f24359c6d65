import { useRef, useState } from 'react';
import { Keyboard, type LayoutRectangle } from 'react-native';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import type { CommentThread } from '@/hooks/useCommentThread';
import { useStableHandler } from '@/hooks/useStableHandler';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { applyCommunityReactionToggle } from '@/lib/community/reactions';
import { api, type CommunityComment } from '@korvanta/api';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES } from '@korvanta/community-analytics';

import { askToSignIn } from '../page/pageRoute';
import { CommunityReactionPicker } from '../reactions/CommunityReactionPicker';

interface Target {
  comment: CommunityComment;
  anchor: LayoutRectangle | null;
  visible: boolean;
}

/** Reactions show at once and are taken back on failure, one at a time for each comment. The caller draws `picker`. */
export function useCommentReactions(postId: string, patchComment: CommentThread['patchComment']) {
  const t = useTranslations('components.pages.community.reactions');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const [target, setTarget] = useState<Target | null>(null);
  const running = useRef(new Set<string>());

  const onToggleReaction = useStableHandler(
    async ({ id, reactions }: CommunityComment, reaction: string, active: boolean) => {
      if (!user) return askToSignIn();
      if (running.current.has(id)) return;
      running.current.add(id);
      const expected = applyCommunityReactionToggle(reactions, reaction, active);
      const former = patchComment(id, (comment) => ({ ...comment, reactions: expected }))?.reactions;
      try {
        const answer = await api.community.reactToComment(id, reaction, active);
        patchComment(id, (comment) => ({ ...comment, reactions: answer.reactions }));
        const source = COMMUNITY_SOURCES.post;
        track(COMMUNITY_EVENTS.commentReacted, { post_id: postId, comment_id: id, reaction, active, source });
      } catch (error) {
        patchComment(id, (comment) =>
          comment.reactions === expected ? { ...comment, reactions: former } : comment,
        );
        showToast(t('error'), { tone: 'error' });
        logCommunityFailure('comment reaction', error);
      }
      running.current.delete(id);
    },
  );

  const onReact = useStableHandler((comment: CommunityComment, anchor: LayoutRectangle | null) => {
    if (!user) return askToSignIn();
    Keyboard.dismiss();
    setTarget({ comment, anchor, visible: true });
  });

  const picker = target && (
    <CommunityReactionPicker
      visible={target.visible}
      anchor={target.anchor}
      reactions={target.comment.reactions}
      onSelect={(key, reacted) => void onToggleReaction(target.comment, key, reacted)}
      onClose={() => setTarget({ ...target, visible: false })}
    />
  );
  return { onReact, onToggleReaction, picker };
}
