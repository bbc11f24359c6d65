import { useEffect, useState } from 'react';
import { useTranslations } from 'use-intl';
import { useStore } from 'zustand';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useCollections } from '@/hooks/useCollections';
import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useFeedRanking } from '@/hooks/useFeedRanking';
import { useStableHandler } from '@/hooks/useStableHandler';
import { visibleDeals } from '@/lib/deals/blockedStores';

import { toCategories } from './categories';
import { CollectionFeeds, UNLOADED_FEED } from './CollectionFeeds';
import { viewOfFeed } from './feedView';
import { topPicksBoard } from './topPicksBoard';

/** Why a collection is selected. */
export type SelectAction =
  | 'category_select'
  | 'scroll_to_category'
  | 'top_deals_tab'
  | 'view_all_reset'
  | 'notification_route'
  | 'restore_scroll';

const TODAYS_TOP = { types: ['todays_top'], includeDeals: false };

/**
 * The tab's collections, the one that is selected, and its deals. It begins with the collection `openingSlug`, or with the
 * first. The operations never change.
 */
export function useTopDeals(openingSlug?: string) {
  const { track } = useAnalytics();
  const { getCurrentSource } = useAnalyticsSource();
  const { collections, isLoading, error, retry } = useCollections(TODAYS_TOP);
  const blockedStores = useBlockedStores();
  const { exploreVariant } = useFeedRanking();
  const [feeds] = useState(() => new CollectionFeeds());
  const [selection, setSelection] = useState<{ slug?: string; action?: SelectAction }>({ slug: openingSlug });
  const t = useTranslations('components.home.collections');

  // The best deals are there before the list that names their collection, and also without it. Who begins with another
  // collection does not see them meanwhile.
  const hasTopPicks = useStore(feeds.store, (all) => !!all.get(topPicksBoard())?.deals.length);
  const lacksList = collections.length === 0;
  const wantsTopPicks = !selection.slug || selection.slug === topPicksBoard();
  const categories =
    lacksList && (isLoading ? wantsTopPicks : error) && hasTopPicks
      ? [{ slug: topPicksBoard(), name: t('hotDeals.title') }]
      : toCategories(collections);
  const selected = categories.find(({ slug }) => slug === selection.slug) ?? categories[0];
  const selectedSlug = selected?.slug;
  const selectedCategory = selectedSlug ?? topPicksBoard();
  const feed = useStore(feeds.store, (all) => all.get(selectedCategory) ?? UNLOADED_FEED);
  const loadedDeals = useStore(feeds.store, (all) => all.get(selectedCategory)?.deals ?? UNLOADED_FEED.deals);
  const [hasAnyAnswer, setHasAnyAnswer] = useState(false);
  if (feed.fetched && !hasAnyAnswer) setHasAnyAnswer(true);

  useEffect(() => {
    if (selectedSlug) void feeds.open(selectedSlug);
  }, [feeds, selectedSlug]);

  return {
    feeds,
    categories,
    selectedCategory,
    selectedName: selected?.name,
    selectAction: selection.action,
    initialLoading: categories.length > 0 ? !hasAnyAnswer : isLoading,
    lacksList,
    isListLoading: isLoading,
    haveCollectionsFailed: Boolean(error),
    retryCollections: retry,
    deals: visibleDeals(loadedDeals, blockedStores),
    isLoading: !feed.fetched,
    hasFailed: feed.hasFailed,
    view: viewOfFeed(feed, blockedStores),

    /** Completes when the collection's first deals are there, or have failed. */
    handleCategorySelect: useStableHandler((slug: string, action?: SelectAction) => {
      track('clicked_collection', {
        collection_slug: slug,
        source: getCurrentSource(),
        ...(action && { action }),
      });
      setSelection({ slug, action });
      return feeds.open(slug);
    }),
    loadMore: useStableHandler((slug: string) => feeds.loadMore(slug, { blockedStores, exploreVariant })),
    getDeals: useStableHandler((slug: string) => visibleDeals(feeds.of(slug).deals, blockedStores)),
    getFeedSnapshot: useStableHandler((slug: string) => viewOfFeed(feeds.of(slug), blockedStores)),
  };
}

export type TopDeals = ReturnType<typeof useTopDeals>;
