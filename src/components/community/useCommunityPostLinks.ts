import type { Href } from 'expo-router';
import { useMemo } from 'react';

import { articleHref } from '@/components/blog/articleRoutes';
import { useAnalytics } from '@/hooks/useAnalytics';
import { usePublicProfilesEnabled } from '@/hooks/useCommunityFlags';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import type { CommunityPost } from '@korvanta/api';
import {
  COMMUNITY_EVENTS,
  COMMUNITY_SOURCES,
  type CommunitySource,
  postEventProperties,
} from '@korvanta/community-analytics';
import {
  communityDealRouteParams,
  communityProductKey,
  getCommunityPostProduct,
} from '@korvanta/community-composer/products';

/** A double press opens one page, and reports it once. */
function go(href: Href, report: () => void): void {
  if (pushOnce(href)) report();
}

const openArticle = (slug: string) => pushOnce(articleHref({ slug }));

const openAuthor = ({ user_id: id }: { user_id: string }) =>
  go({ pathname: '/community/users/[id]', params: { id } }, triggerSelection);

/** Where a screen's cards lead, as their props. They keep their identity. `from` is the way that led to the screen. */
export function useCommunityPostLinks(source: CommunitySource, from: string = source) {
  const { track } = useAnalytics();
  const hasProfiles = usePublicProfilesEnabled();

  return useMemo(() => {
    // Only the feeds count the posts and forums that are opened from them.
    const isFeed = source === COMMUNITY_SOURCES.feed || source === COMMUNITY_SOURCES.forum;

    const openPostAt = (event: string, place?: { focus: 'comments' }) => (post: CommunityPost) =>
      go({ pathname: '/community/posts/[id]', params: { id: post.id, ...place, from } }, () => {
        void triggerSelection();
        if (isFeed) track(event, postEventProperties(post, source));
      });

    const openForum = (slug: string) =>
      go({ pathname: '/community/forums/[slug]', params: { slug } }, () => {
        if (isFeed) track(COMMUNITY_EVENTS.forumOpened, { forum: slug, source });
      });

    function onOpenDeal(post: CommunityPost) {
      const product = getCommunityPostProduct(post);
      if (!product) return;
      go({ pathname: '/deal/[asin]', params: { ...communityDealRouteParams(product), from } }, () =>
        track(COMMUNITY_EVENTS.dealOpened, {
          ...postEventProperties(post, source),
          asin: communityProductKey(product),
        }),
      );
    }

    return {
      onOpenDeal,
      onOpenArticle: openArticle,
      onOpenPost: openPostAt(COMMUNITY_EVENTS.postOpened),
      onOpenComments: openPostAt(COMMUNITY_EVENTS.postCommentsOpened, { focus: 'comments' }),
      onOpenAuthor: hasProfiles ? openAuthor : undefined,
      onOpenForum: openForum,
    };
  }, [from, hasProfiles, source, track]);
}
