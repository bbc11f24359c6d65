import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAnalytics } from '@/hooks/useAnalytics';
import { parseEntryPath } from '@/lib/navigation/parseEntryPath';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES, postEventProperties } from '@korvanta/community-analytics';
import { communityPostPath } from '@korvanta/community-post-links';

import { CommunityPageHeader } from './page/CommunityPageHeader';
import { PageNotice, pageStyles } from './page/pageParts';
import { leavePage, useSingleParam } from './page/pageRoute';
import { Conversation } from './post/Conversation';
import { useCommunityPost, useCommunityPostComments } from './post/postData';
import { useCommunityPostActions } from './useCommunityPostActions';
import { useCommunityPostLinks } from './useCommunityPostLinks';
import { useCommunitySubforums } from './useCommunitySubforums';

const source = COMMUNITY_SOURCES.post;

export function CommunityPostScreen() {
  const t = useTranslations('components.pages.community');
  const tCommon = useTranslations('common');
  const { track } = useAnalytics();
  const id = useSingleParam('id');
  const { focus, from } = useLocalSearchParams();
  const { state, retry } = useCommunityPost(id);
  const post = state.item;
  const thread = useCommunityPostComments(id);
  const forum = useCommunitySubforums().find(post?.subforum);
  const [hasFocused, setHasFocused] = useState(false);

  const { onOpenDeal, onOpenArticle, onOpenAuthor, onOpenForum } = useCommunityPostLinks(
    source,
    [...parseEntryPath(from), source].join(','),
  );
  const { vote, isVoting, share, openMenu, sheets } = useCommunityPostActions({
    source,
    authNext: communityPostPath(id),
    onDeleted: leavePage,
  });

  const viewedId = useRef('');
  useEffect(() => {
    if (!post || post.id === viewedId.current) return;
    viewedId.current = post.id;
    track(COMMUNITY_EVENTS.postViewed, postEventProperties(post, source));
  }, [post, track]);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} testID="community-post-screen" style={pageStyles.screen}>
      <CommunityPageHeader
        title={forum?.name ?? t('page.title')}
        backLabel={tCommon('goBack')}
        onBack={leavePage}
        menu={post && { accessibilityLabel: t('post.moreActions'), onPress: () => openMenu(post) }}
      />
      {post ? (
        <Conversation
          key={id}
          post={post}
          thread={thread}
          card={{
            isVoting: isVoting(post.id),
            onVote: vote,
            onShare: share,
            onOpenDeal,
            onOpenArticle,
            onOpenAuthor,
            onOpenForum,
          }}
          onOpenAuthor={onOpenAuthor}
          onFocusedComments={focus === 'comments' && !hasFocused ? () => setHasFocused(true) : undefined}
        />
      ) : (
        <PageNotice state={state} subject="post" onRetry={retry} />
      )}
      {sheets}
    </SafeAreaView>
  );
}
