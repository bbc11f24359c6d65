import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { getOrCreateNativeAnonymousId } from '@/lib/analytics/seenPrincipal';
import {
  sliceUserHistoryDeals,
  type UserHistoryKind,
  type UserHistoryPrincipal,
} from '@/lib/history/historyPages';
import { userHistoryQuery } from '@/lib/history/userHistoryQuery';

import { useAuth } from './useAuth';

/** The signed-in shopper, else the device. There is none while the device's id is on its way, or cannot be had. */
function useHistoryPrincipal(): { principal?: UserHistoryPrincipal; isPending: boolean } {
  const userId = useAuth().user?.id;
  /** Null when asking has failed. */
  const [anonymousId, setAnonymousId] = useState<string | null>();
  if (userId && anonymousId !== undefined) setAnonymousId(undefined);

  useEffect(() => {
    if (userId) return;
    let isCurrent = true;
    void getOrCreateNativeAnonymousId()
      .catch(() => null)
      .then((id) => isCurrent && setAnonymousId(id));
    return () => {
      isCurrent = false;
    };
  }, [userId]);

  if (userId) return { principal: `user:${userId}`, isPending: false };
  return { principal: anonymousId ? `anon:${anonymousId}` : undefined, isPending: anonymousId === undefined };
}

/** The deals that the shopper has viewed or skipped, newest first. All screens share one result, each cut to its count. */
export function useUserHistoryQuery(kind: UserHistoryKind, count: number) {
  const { principal, isPending } = useHistoryPrincipal();
  const query = useQuery(userHistoryQuery(principal, kind));
  return {
    deals: sliceUserHistoryDeals(query.data, count),
    isLoading: isPending || query.isLoading,
    hasFailed: query.isLoadingError,
    isRefetching: query.isRefetching,
    refetch: query.refetch,
  };
}
