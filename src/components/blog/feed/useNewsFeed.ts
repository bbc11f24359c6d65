import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';

import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import type { BlogPost } from '@korvanta/api';

import { articleHref, articleParams } from '../articleRoutes';
import { dwellProperties, titledPostProperties } from '../blogEvents';
import { useBlogTracking } from '../useBlogTracking';
import { createNewsFeed } from './createNewsFeed';

/** The feed of one visit, with what is reported about it. */
export function useNewsFeed() {
  const [feed] = useState(createNewsFeed);
  const state = useStore(feed.store);
  const { track, place } = useBlogTracking();
  const report = useEffectEvent(
    (event: string, properties: Record<string, unknown>) => void track(event, properties),
  );
  const placeNow = useEffectEvent(() => place());

  useEffect(() => {
    const [since, atMount] = [Date.now(), placeNow()];
    void feed.loadFirstPage();
    return () => report('blog_listing_dwell_time', { ...dwellProperties(since), ...atMount });
  }, [feed]);

  const { firstCount } = state;
  useEffect(() => {
    if (firstCount !== null) report('viewed_blog_listing', { post_count: firstCount, ...placeNow() });
  }, [firstCount]);

  function openPost(post: BlogPost) {
    const way = place(post.slug);
    const from = way.source_path_breakdown.join(',');
    if (!pushOnce(articleHref({ ...articleParams(post), from }))) return;
    void triggerSelection();
    track('clicked_blog_post', { ...titledPostProperties(post), ...way });
    track('clicked_blog_cta', {
      cta_type: 'read_more_card',
      cta_target: post.slug,
      page: 'blog_listing',
      ...way,
    });
  }

  return { feed, state, openPost };
}
