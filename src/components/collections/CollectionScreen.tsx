import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { getCollectionLandingRedirect } from '@/lib/collections/collectionNavigation';
import type { LinkParams } from '@/lib/collections/linkFilters';
import { buildCollectionLinkEvent } from '@/lib/collections/linkReports';
import {
  deriveCollectionSkeleton,
  resolveCollectionLink,
  type ResolvedCollection,
} from '@/lib/collections/resolveCollectionLink';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import type { Market } from '@korvanta/marketplace';

import { CollectionScreenContent } from './screen/CollectionScreenContent';
import { CollectionSkeleton } from './screen/CollectionSkeleton';

/** Undefined while the link is being resolved, null when it names no collection. */
function useResolvedCollection(link: LinkParams, market: Market): ResolvedCollection | null | undefined {
  const { track } = useAnalytics();
  const { completeRouting } = useNotificationRouting();
  const [answer, setAnswer] = useState<{ question: string; resolved: ResolvedCollection | null }>();
  const question = JSON.stringify([market, Object.entries(link).sort()]);

  const resolve = useEffectEvent(() => resolveCollectionLink(link, market));
  const settle = useEffectEvent((resolved: ResolvedCollection | null) => {
    setAnswer({ question, resolved });
    if (resolved && link.slug)
      track('collection_deep_link_opened', buildCollectionLinkEvent(link, resolved.initialFilters));
    completeRouting();
  });

  useEffect(() => {
    let isCurrent = true;
    void resolve().then((resolved) => isCurrent && settle(resolved));
    return () => {
      isCurrent = false;
    };
  }, [question]);

  return answer?.question === question ? answer.resolved : undefined;
}

/** One collection's deals, from a record that the app had at hand or from a link. */
export function CollectionScreen() {
  const params = useLocalSearchParams<Record<string, string | string[]>>();
  const market = useSelectedMarket();
  const { completeRouting } = useNotificationRouting();
  const { brandSlug, categoryView: _view, ...link }: LinkParams = firstRouteParams(params);
  const resolved = useResolvedCollection(link, market);
  const landing = getCollectionLandingRedirect(params, resolved?.selectedCollection.slug, market);

  // A notification's cover must not wait for a screen that is leaving.
  const isLeaving = landing !== null;
  useEffect(() => {
    if (isLeaving) completeRouting();
  }, [isLeaving, completeRouting]);

  if (landing) return <Redirect href={landing as Href} />;
  if (resolved === undefined) return <CollectionSkeleton {...deriveCollectionSkeleton(link)} />;
  if (resolved === null) return <Redirect href="/+not-found" />;

  const { selectedCollection, initialFilters, lockedFilters } = resolved;
  return (
    <ScreenFilters
      key={selectedCollection.slug}
      initialFilters={initialFilters}
      lockedFilters={lockedFilters}
    >
      <CollectionScreenContent
        selectedCollection={selectedCollection}
        initialFilters={initialFilters}
        fromParam={typeof params.from === 'string' ? params.from : undefined}
        brandSlug={brandSlug}
      />
    </ScreenFilters>
  );
}
