import { useEffect, useState } from 'react';

import { watchMoment } from '@/hooks/useHasPassed';
import { useMarketplaceCapabilities, useSelectedMarket } from '@/hooks/useMarketplace';
import { getCachedCollections } from '@/lib/collections/collectionsCache';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { fetchSeasonalCollections } from '@/lib/seasonal/earlySeasonalCollections';
import { getMarketSeasonalCards } from '@/lib/seasonal/marketSeasonalCards';
import { SEASONAL_COLLECTIONS_OPTIONS } from '@/lib/seasonal/seasonal-collections';
import { loadSeasonalPreviews } from '@/lib/seasonal/seasonalPreviews';
import type { Collection } from '@korvanta/api';

import { useRefreshCount } from '../useRefreshCount';

/** The rail's collections, undefined until the first load has ended. A refresh that fails keeps them. */
export function useSeasonalCollections(): readonly Collection[] | undefined {
  const market = useSelectedMarket();
  const hasOwnCards = useMarketplaceCapabilities().features.seasonal_cards;
  const refreshCount = useRefreshCount();
  const [collections, setCollections] = useState<readonly Collection[]>();

  useEffect(() => {
    let isCurrent = true;
    let newest: Collection[] | undefined;
    function show(list: Collection[]) {
      if (!isCurrent) return;
      newest = list;
      // Cards that are shown already stay until the previews have loaded, or they would disappear meanwhile.
      setCollections((held) => (held?.length ? held : list));
      void loadSeasonalPreviews(list).then(
        (previewed) => isCurrent && newest === list && setCollections(previewed),
      );
    }

    const load = hasOwnCards
      ? getCachedCollections(SEASONAL_COLLECTIONS_OPTIONS, show, fetchSeasonalCollections).then(
          (list) => newest ?? show(list),
        )
      : getMarketSeasonalCards(market).then((list) => isCurrent && setCollections(list));
    load.catch((error) => {
      logger.warn({ context: LOG_CONTEXTS.API }, '[SeasonalProducts] Collections fetch failed:', error);
      if (isCurrent) setCollections((held) => held ?? []);
    });
    return () => {
      isCurrent = false;
    };
  }, [market, hasOwnCards, refreshCount]);

  return collections;
}

/** The time by which draws are judged. It moves on a second after each draw among the collections. */
export function useGiveawayExpiryTick(collections: readonly Collection[]): number {
  const [now, setNow] = useState(Date.now);
  const draws = collections.map(({ metadata }) => Date.parse(metadata?.giveaway?.drawDate ?? ''));
  const nextDraw = Math.min(...draws.filter((draw) => draw > now));
  useEffect(
    () => (Number.isFinite(nextDraw) ? watchMoment(nextDraw + 1000, () => setNow(Date.now())) : undefined),
    [nextDraw],
  );
  return now;
}
