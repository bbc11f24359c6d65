import { useEffect, useState } from 'react';
import { useLocale } from 'use-intl';
import { useStore } from 'zustand';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { subscribeCommunityPostUpdates } from '@/lib/community/postUpdates';
import { prefetchDealPreviews } from '@/lib/community/previews';
import { type CommunityScope, type CommunitySort, sameCommunityScope } from '@/lib/community/scope';
import { triggerSelection } from '@/lib/platform/haptics';
import { api, type CommunityFeedRequest } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource } from '@korvanta/community-analytics';

import { createFeed } from './createFeed';

const SEARCH_PAUSE_MS = 300;

async function listPostsWithDeals(request: CommunityFeedRequest) {
  const page = await api.community.listPosts(request);
  prefetchDealPreviews([...(page.featured ?? []), ...page.posts]);
  return page;
}

/** The feed of a screen: loaded for whoever is signed in, in step with the other screens, and steered by its controls. */
export function useFeed(source: CommunitySource, subforum: string | undefined) {
  const { track } = useAnalytics();
  const userId = useAuth().user?.id;
  const language = useLocale();
  const [feed] = useState(() => createFeed(listPostsWithDeals, subforum));
  const state = useStore(feed.store);
  const { choice } = state;
  const [searchText, setSearchText] = useState('');

  useEffect(() => void feed.loadFirstPage(), [feed, userId, language]);
  useEffect(() => subscribeCommunityPostUpdates(feed.takeUpdate), [feed]);
  useEffect(() => {
    track(COMMUNITY_EVENTS.feedViewed, { kind: 'deal', forum: subforum ?? 'all', source });
  }, [source, subforum, track]);

  useEffect(() => {
    const query = searchText.trim();
    if (query === choice.query) return;
    const timer = setTimeout(
      () => {
        if (query) track(COMMUNITY_EVENTS.searched, { query_length: query.length, source });
        feed.choose({ query });
      },
      query ? SEARCH_PAUSE_MS : 0,
    );
    return () => clearTimeout(timer);
  }, [searchText, choice.query, feed, source, track]);

  function changeSort(sort: CommunitySort) {
    if (sort === choice.sort) return;
    void triggerSelection();
    track(COMMUNITY_EVENTS.sortChanged, { sort, source });
    feed.choose({ sort });
  }

  function changeScope(picked: CommunityScope) {
    const scope = subforum ? { ...picked, subforum } : picked;
    if (sameCommunityScope(scope, choice.scope)) return;
    void triggerSelection();
    track(COMMUNITY_EVENTS.filtersChanged, {
      category: scope.category || 'all',
      forum: scope.subforum || 'all',
      store: scope.store || 'all',
      source,
    });
    feed.choose({ scope });
  }

  return { feed, state, searchText, setSearchText, changeSort, changeScope };
}
