import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useBoardTitle } from '@/hooks/useBoardTitle';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { getCollectionLandingRedirect } from '@/lib/collections/collectionNavigation';
import type { LinkParams } from '@/lib/collections/linkFilters';
import { buildCollectionLinkEvent } from '@/lib/collections/linkReports';
import {
  type CollectionLinkAnswer,
  deriveCollectionSkeleton,
  resolveCollectionLink,
} from '@/lib/collections/resolveCollectionLink';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import type { Market } from '@korvanta/marketplace';

import { CollectionScreenContent } from './screen/CollectionScreenContent';
import { CollectionSkeleton } from './screen/CollectionSkeleton';
import { CollectionUnreachable } from './screen/CollectionUnreachable';

/** `resolved` is undefined while the link is being resolved. */
function useResolvedCollection(link: LinkParams, market: Market) {
  const { track } = useAnalytics();
  const titleOf = useBoardTitle();
  const { completeRouting } = useNotificationRouting();
  const [answer, setAnswer] = useState<{ question: string; resolved: CollectionLinkAnswer }>();
  const [attempt, setAttempt] = useState(0);
  const question = JSON.stringify([market, attempt, Object.entries(link).sort()]);

  const resolve = useEffectEvent(() => resolveCollectionLink(link, market, titleOf));
  const settle = useEffectEvent((resolved: CollectionLinkAnswer) => {
    setAnswer({ question, resolved });
    if (resolved && resolved !== 'unreachable' && link.slug)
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

  return {
    resolved: answer?.question === question ? answer.resolved : undefined,
    retry: () => setAttempt(attempt + 1),
  };
}

/** One collection's deals, from a record that the app had at hand or from a link. */
export function CollectionScreen() {
  const params = useLocalSearchParams<Record<string, string | string[]>>();
  const market = useSelectedMarket();
  const { completeRouting } = useNotificationRouting();
  const { brandSlug, categoryView: _view, ...link }: LinkParams = firstRouteParams(params);
  const { resolved, retry } = useResolvedCollection(link, market);
  const slug = resolved === 'unreachable' ? undefined : resolved?.selectedCollection.slug;
  const landing = getCollectionLandingRedirect(params, slug, market);

  // A notification's cover must not wait for a screen that is leaving.
  const isLeaving = landing !== null;
  useEffect(() => {
    if (isLeaving) completeRouting();
  }, [isLeaving, completeRouting]);

  if (landing) return <Redirect href={landing as Href} />;
  if (resolved === undefined) return <CollectionSkeleton {...deriveCollectionSkeleton(link)} />;
  if (resolved === 'unreachable') return <CollectionUnreachable onRetry={retry} />;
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
