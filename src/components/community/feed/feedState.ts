import { applyCommunityPostUpdate, type CommunityPostUpdate } from '@/lib/community/postUpdates';
import type { CommunityScope, CommunitySort } from '@/lib/community/scope';
import type {
  CommunityFeedActivity,
  CommunityFeedPage,
  CommunityPost,
  DealErrorClassification,
} from '@korvanta/api';
import {
  activityAfterPostCreated,
  activityAfterPostRemoved,
  resolveCommunityFeedActivity,
} from '@korvanta/community-activity';

/** What the list is loaded for. */
export interface FeedChoice {
  sort: CommunitySort;
  scope: CommunityScope;
  query: string;
}

export interface FeedState {
  choice: FeedChoice;
  posts: CommunityPost[];
  featured: CommunityPost[];
  hidden: CommunityPost[];
  showsHidden: boolean;
  activity: CommunityFeedActivity | null;
  /** How a first page is on its way, if one is. */
  firstPage: 'loading' | 'refreshing' | 'silent' | null;
  failure: DealErrorClassification['type'] | null;
  nextPage: 'loading' | 'failed' | null;
  cursor: string | null;
  hasMore: boolean;
}

export type FeedEvent =
  | { type: 'chosen'; choice: Partial<FeedChoice> }
  | { type: 'firstPageAsked'; manner: NonNullable<FeedState['firstPage']> }
  | { type: 'firstPageCame' | 'nextPageCame'; page: CommunityFeedPage }
  | { type: 'firstPageFailed'; failure: DealErrorClassification['type'] }
  | { type: 'nextPageAsked' | 'nextPageFailed' | 'hiddenToggled' }
  | { type: 'created'; post: CommunityPost }
  | Exclude<CommunityPostUpdate, { type: 'related' }>;

export const emptyFeed = (choice: FeedChoice): FeedState => ({
  choice,
  posts: [],
  featured: [],
  hidden: [],
  showsHidden: false,
  activity: null,
  firstPage: 'loading',
  failure: null,
  nextPage: null,
  cursor: null,
  hasMore: false,
});

function joined(first: CommunityPost[], second: CommunityPost[]): CommunityPost[] {
  const known = new Set(first.map(({ id }) => id));
  return [...first, ...second.filter(({ id }) => !known.has(id))];
}

export const displayedPosts = (featured: CommunityPost[], posts: CommunityPost[]): CommunityPost[] =>
  featured.length > 0 ? joined(featured, posts) : posts;

const pagingOf = (page: CommunityFeedPage) => ({
  cursor: page.next_cursor ?? null,
  hasMore: page.has_more ?? false,
});

function activityWithout({ featured, posts, activity }: FeedState, postId: string) {
  const shown = displayedPosts(featured, posts);
  const removed = shown.find(({ id }) => id === postId);
  if (!removed) return activity;
  return activityAfterPostRemoved(
    activity,
    removed,
    shown.filter((post) => post !== removed),
  );
}

export function reduceFeed(state: FeedState, event: FeedEvent): FeedState {
  switch (event.type) {
    case 'chosen':
      return emptyFeed({ ...state.choice, ...event.choice });
    case 'firstPageAsked':
      return { ...state, firstPage: event.manner, failure: null, nextPage: null };
    case 'firstPageCame':
      return {
        ...emptyFeed(state.choice),
        ...pagingOf(event.page),
        posts: event.page.posts,
        featured: event.page.featured ?? [],
        hidden: event.page.hidden ?? [],
        activity: resolveCommunityFeedActivity(event.page),
        firstPage: null,
      };
    case 'firstPageFailed':
      return { ...state, firstPage: null, failure: event.failure };
    case 'nextPageAsked':
      return { ...state, nextPage: 'loading' };
    case 'nextPageCame':
      return {
        ...state,
        ...pagingOf(event.page),
        posts: joined(state.posts, event.page.posts),
        nextPage: null,
      };
    case 'nextPageFailed':
      return { ...state, nextPage: 'failed' };
    case 'hiddenToggled':
      return { ...state, showsHidden: !state.showsHidden };
    case 'created':
      return {
        ...state,
        posts: joined([event.post], state.posts),
        // Until the next load, the author finds it even above the featured posts.
        featured: state.featured.length > 0 ? joined([event.post], state.featured) : state.featured,
        activity: activityAfterPostCreated(state.activity, event.post),
      };
    case 'patch':
    case 'deleted':
      return {
        ...state,
        posts: applyCommunityPostUpdate(state.posts, event),
        featured: applyCommunityPostUpdate(state.featured, event),
        hidden: applyCommunityPostUpdate(state.hidden, event),
        activity: event.type === 'deleted' ? activityWithout(state, event.postId) : state.activity,
      };
  }
}
