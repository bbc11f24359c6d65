import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { loadSavings, useSavingsStore } from '@/stores/savings-store';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { useAppActivity } from './useAppActivity';
import { useAuth } from './useAuth';
import { useFeatureFlag } from './useFeatureFlag';
import { useMarketplaceCapabilities } from './useMarketplace';

export const useSavingsEnabled = (): boolean => useFeatureFlag(FEATURE_FLAG_KEYS.SAVED_COUNTER) === true;

const reload = () => loadSavings(true);

/** The signed-in shopper's savings, asked for whenever the screen, or the app with it, comes to the front. */
export function useSavings(enabled = true) {
  const userId = useAuth().user?.id;
  const isFocused = useIsFocused();
  const market = useMarketplaceCapabilities().marketplace_id;
  const { userId: owner, data, loading, failed } = useSavingsStore();
  const isWanted = enabled && userId !== undefined && isFocused;

  useEffect(() => {
    // The store tells of a failure.
    if (isWanted) loadSavings().catch(() => {});
  }, [isWanted, userId, market]);
  useAppActivity(({ type }) => {
    if (isWanted && type === 'foreground') loadSavings().catch(() => {});
  });

  return { data: owner === userId ? data : null, loading, failed, reload };
}

export const useTotalSavings = (): number | null => useSavings().data?.total_savings ?? null;
