import { useCallback, useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { publishCommunityPostUpdate } from '@/lib/community/postUpdates';
import { sendAndMakeSure } from '@/lib/lostAnswers';
import { api, type CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource } from '@korvanta/community-analytics';

import type { Vote } from './CommunityVoteControl';

const sendVote = (id: string, value: Vote) =>
  sendAndMakeSure(
    () => api.community.votePost(id, value),
    async () => {
      const { post } = await api.community.getPost(id);
      return (post.my_vote ?? 0) === value && post;
    },
  );

/** A vote shows at once on every screen, and is taken back when it fails. `vote` keeps its identity meanwhile. */
export function useVoting(source: CommunitySource, requireSignIn: () => void) {
  const t = useTranslations('components.pages.community.votes');
  const { track } = useAnalytics();
  const isSignedIn = useAuth().user !== null;
  const running = useRef(new Set<string>());
  const [votingIds, setVotingIds] = useState<readonly string[]>([]);

  const vote = useCallback(
    async ({ id, my_vote: formerVote = 0, vote_score: formerScore }: CommunityPost, value: Vote) => {
      if (!isSignedIn) return requireSignIn();
      if (running.current.has(id)) return;
      const show = (my_vote: Vote | undefined, vote_score: number) =>
        publishCommunityPostUpdate({ type: 'patch', postId: id, patch: { my_vote, vote_score } });

      running.current.add(id);
      setVotingIds([...running.current]);
      show(value, formerScore + value - formerVote);
      try {
        const answer = await sendVote(id, value);
        show(answer.my_vote, answer.vote_score);
        track(COMMUNITY_EVENTS.postVoted, { post_id: id, value, source });
      } catch (error) {
        show(formerVote, formerScore);
        showToast(t('voteError'), { tone: 'error' });
        logCommunityFailure('vote', error);
      }
      running.current.delete(id);
      setVotingIds([...running.current]);
    },
    [isSignedIn, requireSignIn, source, t, track],
  );

  return { vote, isVoting: (postId: string) => votingIds.includes(postId) };
}
