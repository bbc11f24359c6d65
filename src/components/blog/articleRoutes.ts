import type { Href } from 'expo-router';

import { useRouterStore } from '@/stores/router-store';
import type { BlogPost } from '@korvanta/api';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

/** From a screen above the tabs, an address inside them would open a second copy of them, and "back" would lead home. */
const isInTabs = () => useRouterStore.getState().segments[0] === '(tabs)';

/** What lets an article's skeleton take the shape of the page to come. */
export const articleParams = (post: BlogPost) => ({
  slug: post.slug,
  ...withoutUnset({
    id: post.id,
    title: post.title,
    deal_end_date: post.deal_end_date ?? undefined,
    deal_live_date: post.deal_live_date ?? undefined,
    has_avatar: post.author_avatar_url ? '1' : undefined,
  }),
});

/** Push it: from one article to the next, `navigate` would only change the open screen's parameters. */
export const articleHref = (params: { slug: string; from?: string }): Href =>
  isInTabs() ? { pathname: '/blog/content', params } : { pathname: '/article/[slug]', params };

export const authorHref = (slug: string): Href =>
  isInTabs()
    ? { pathname: '/blog/authors/[slug]', params: { slug } }
    : { pathname: '/article/authors/[slug]', params: { slug } };
