import { createStore } from 'zustand';

import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import type { CommunityPostUpdate } from '@/lib/community/postUpdates';
import { ALL_COMMUNITY_POSTS, SCOPE_FIELDS } from '@/lib/community/scope';
import { LOG_CONTEXTS, LOG_TAGS, logger } from '@/lib/logger';
import {
  classifyDealError,
  type CommunityFeedPage,
  type CommunityFeedRequest,
  type CommunityPost,
} from '@korvanta/api';

import { emptyFeed, type FeedChoice, type FeedEvent, type FeedState, reduceFeed } from './feedState';

const PAGE_SIZE = 20;

const requestOf = ({ sort, scope, query }: FeedChoice, limit = PAGE_SIZE): CommunityFeedRequest => ({
  sort,
  kind: 'deal',
  category: scope.category || undefined,
  subforum: scope.subforum || undefined,
  store: scope.store || undefined,
  q: query || undefined,
  limit,
});

/** One feed and its loads. Each first page outdates every request before it. */
export function createFeed(
  listPosts: (request: CommunityFeedRequest) => Promise<CommunityFeedPage>,
  subforum = '',
) {
  const store = createStore(() =>
    emptyFeed({ sort: 'hot', scope: { ...ALL_COMMUNITY_POSTS, subforum }, query: '' }),
  );
  const dispatch = (event: FeedEvent) => store.setState((state) => reduceFeed(state, event));
  let sequence = 0;
  /** Since the first page was asked for. */
  let changes: FeedEvent[] = [];

  function change(event: FeedEvent) {
    changes.push(event);
    dispatch(event);
  }

  /** What has changed since a page was asked for is applied once more: the answer may not tell of it yet. */
  const show = (event: FeedEvent, since = 0) =>
    store.setState((state) => changes.slice(since).reduce(reduceFeed, reduceFeed(state, event)));

  async function loadFirstPage(manner: NonNullable<FeedState['firstPage']> = 'loading') {
    const asked = ++sequence;
    changes = [];
    dispatch({ type: 'firstPageAsked', manner });
    const { choice, posts } = store.getState();
    // Whoever pulls the list wants the newest. Otherwise it stays as long as it is, and the shopper at their place.
    const held = manner === 'refreshing' ? 0 : posts.length;
    try {
      const page = await listPosts(requestOf(choice, Math.max(held, PAGE_SIZE)));
      if (asked === sequence) show({ type: 'firstPageCame', page });
    } catch (error) {
      if (asked !== sequence) return;
      const { type, message } = classifyDealError(error);
      logger.error(
        { context: LOG_CONTEXTS.API, tags: [LOG_TAGS.ERROR] },
        `Community feed fetch failed [${type}]: ${message}`,
      );
      dispatch({ type: 'firstPageFailed', failure: type });
    }
  }

  async function loadNextPage() {
    const { choice, cursor, hasMore, firstPage, nextPage } = store.getState();
    // While a first page loads, the cursor is that of a list which is about to go.
    if (!hasMore || firstPage || nextPage === 'loading') return;
    const asked = sequence;
    const since = changes.length;
    dispatch({ type: 'nextPageAsked' });
    try {
      const page = await listPosts({ ...requestOf(choice), cursor });
      if (asked === sequence) show({ type: 'nextPageCame', page }, since);
    } catch (error) {
      logCommunityFailure('feed pagination', error);
      if (asked === sequence) dispatch({ type: 'nextPageFailed' });
    }
  }

  function choose(choice: Partial<FeedChoice>) {
    dispatch({ type: 'chosen', choice });
    void loadFirstPage();
  }

  return {
    store,
    loadFirstPage,
    loadNextPage,
    choose,
    toggleHidden: () => dispatch({ type: 'hiddenToggled' }),

    /** After a failure only the shopper asks again. */
    reachEnd() {
      if (store.getState().nextPage !== 'failed') void loadNextPage();
    },

    takeUpdate(update: CommunityPostUpdate) {
      if (update.type === 'related') return void loadFirstPage('silent');
      change(update);
      const { query, scope } = store.getState().choice;
      // Search and store go by a post's words, so an edit can change what belongs here.
      const isEdit = update.type === 'patch' && ('title' in update.patch || 'body' in update.patch);
      if (isEdit && (query || scope.store)) void loadFirstPage('silent');
    },

    /** Gives up the search, and a scope that would hide the shopper's new post. */
    showCreated(post: CommunityPost) {
      const { query, scope } = store.getState().choice;
      const fits = SCOPE_FIELDS.every((field) => !scope[field] || scope[field] === post[field]);
      if (!fits) choose({ query: '', scope: { ...ALL_COMMUNITY_POSTS, subforum: post.subforum ?? '' } });
      else if (query) choose({ query: '' });
      else change({ type: 'created', post });
    },
  };
}
