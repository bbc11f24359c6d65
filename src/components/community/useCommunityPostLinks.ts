import { type Href, router } from 'expo-router';
import { useMemo } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { usePublicProfilesEnabled } from '@/hooks/useCommunityFlags';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { triggerSelection } from '@/lib/platform/haptics';
import type { CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource, postEventProperties } from '@korvanta/community-analytics';
import {
  communityDealRouteParams,
  communityProductKey,
  getCommunityPostProduct,
} from '@korvanta/community-composer/products';

/** What would lead to a page that the app does not have yet cannot be pressed. */
const HAS_PAGE = { post: false, forum: false, member: false, article: false };

/** A double press opens one page, and reports it once. */
const go = (href: Href, report: () => void) =>
  runWithNavigationLock(() => {
    router.push(href);
    report();
  });

const openArticle = (slug: string) => router.navigate({ pathname: '/blog/content', params: { slug } });

const openAuthor = (post: CommunityPost) =>
  go({ pathname: '/community/users/[id]', params: { id: post.user_id } }, triggerSelection);

export const useOpenCommunityArticle = () => (HAS_PAGE.article ? openArticle : undefined);

/** Where the cards of a list lead, as their props. They keep their identity. */
export function useCommunityPostLinks(source: CommunitySource) {
  const { track } = useAnalytics();
  const hasProfiles = usePublicProfilesEnabled();
  const onOpenArticle = useOpenCommunityArticle();

  return useMemo(() => {
    const openPostAt = (event: string, place?: { focus: 'comments' }) => (post: CommunityPost) =>
      go({ pathname: '/community/posts/[id]', params: { id: post.id, ...place, from: source } }, () => {
        void triggerSelection();
        track(event, postEventProperties(post, source));
      });

    const openForum = (slug: string) =>
      go({ pathname: '/community/forums/[slug]', params: { slug } }, () =>
        track(COMMUNITY_EVENTS.forumOpened, { forum: slug, source }),
      );

    function onOpenDeal(post: CommunityPost) {
      const product = getCommunityPostProduct(post);
      if (!product) return;
      go({ pathname: '/deal/[asin]', params: { ...communityDealRouteParams(product), from: source } }, () =>
        track(COMMUNITY_EVENTS.dealOpened, {
          ...postEventProperties(post, source),
          asin: communityProductKey(product),
        }),
      );
    }

    return {
      onOpenDeal,
      onOpenArticle,
      onOpenPost: HAS_PAGE.post ? openPostAt(COMMUNITY_EVENTS.postOpened) : undefined,
      onOpenComments: HAS_PAGE.post
        ? openPostAt(COMMUNITY_EVENTS.postCommentsOpened, { focus: 'comments' })
        : undefined,
      onOpenAuthor: HAS_PAGE.member && hasProfiles ? openAuthor : undefined,
      onOpenForum: HAS_PAGE.forum ? openForum : undefined,
    };
  }, [hasProfiles, onOpenArticle, source, track]);
}
