import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslations } from 'use-intl';

import type { DealList } from '@/hooks/useLoadDeals';
import { announce } from '@/lib/platform/keyboard-and-reader/announce';

/** Tells a screen reader how many deals have come. Empty and failed lists speak for themselves. */
export function useSpokenArrival({
  deals,
  hasMore,
  isReloading,
}: Pick<DealList, 'deals' | 'hasMore' | 'isReloading'>): void {
  const t = useTranslations('components.filters.brandsFilter');
  const speak = useEffectEvent(() => {
    const count = t('dealsCount', { count: deals.length });
    if (deals.length > 0) announce(hasMore ? count.replace(/\d+/, '$&+') : count);
  });

  const wasReloading = useRef(false);
  useEffect(() => {
    if (wasReloading.current && !isReloading) speak();
    wasReloading.current = isReloading;
  }, [isReloading]);
}
