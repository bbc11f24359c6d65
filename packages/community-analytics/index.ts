export const COMMUNITY_EVENTS = {
  feedViewed: 'community_feed_viewed',
  tabChanged: 'community_tab_changed',
  searched: 'community_searched',
  sortChanged: 'community_sort_changed',
  filtersChanged: 'community_filters_changed',
  composerOpened: 'community_composer_opened',
  postCreated: 'community_post_created',
  postOpened: 'community_post_opened',
  postViewed: 'community_post_viewed',
  postVoted: 'community_post_voted',
  postReacted: 'community_post_reacted',
  postShared: 'community_post_shared',
  postEdited: 'community_post_edited',
  postDeleted: 'community_post_deleted',
  postReported: 'community_post_reported',
  postCommentsOpened: 'community_post_comments_opened',
  commentPosted: 'community_post_comment_posted',
  commentEdited: 'community_post_comment_edited',
  commentRejected: 'community_post_comment_rejected',
  commentDeleted: 'community_post_comment_deleted',
  commentReacted: 'community_comment_reacted',
  commentReported: 'community_comment_reported',
  dealOpened: 'community_deal_opened',
  linkClicked: 'community_link_clicked',
  forumOpened: 'community_forum_opened',
  forumViewed: 'community_forum_viewed',
  introViewBadges: 'community_intro_view_badges',
} as const;

export const COMMUNITY_SOURCE_PREFIX = 'community_';

export const COMMUNITY_SOURCES = {
  feed: 'community_feed',
  forum: 'community_forum',
  post: 'community_post',
  panel: 'community_panel',
  profile: 'community_profile',
} as const;

export type CommunitySource = (typeof COMMUNITY_SOURCES)[keyof typeof COMMUNITY_SOURCES];

/** What counts as a member taking part. */
export const COMMUNITY_INTERACTION_EVENTS = [
  COMMUNITY_EVENTS.postOpened,
  COMMUNITY_EVENTS.postVoted,
  COMMUNITY_EVENTS.postReacted,
  COMMUNITY_EVENTS.postCommentsOpened,
  COMMUNITY_EVENTS.commentPosted,
  COMMUNITY_EVENTS.commentReacted,
  COMMUNITY_EVENTS.postShared,
  COMMUNITY_EVENTS.dealOpened,
  COMMUNITY_EVENTS.linkClicked,
] as const;

export const isCommunitySource = (value: string | null | undefined): boolean =>
  value?.startsWith(COMMUNITY_SOURCE_PREFIX) ?? false;

/** What most events about a post carry. */
export const postEventProperties = (post: { id: string; kind?: string }, source: CommunitySource) => ({
  post_id: post.id,
  kind: post.kind ?? 'deal',
  source,
});
