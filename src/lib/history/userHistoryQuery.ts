import { type QueryClient, queryOptions } from '@tanstack/react-query';

import { fetchUserHistoryDeals } from './fetchUserHistoryDeals';
import type { UserHistoryKind, UserHistoryPrincipal } from './historyPages';

/** Every query loads as many, whatever its screen shows, so that all screens share one result. */
export const USER_HISTORY_SHARED_LIMIT = 60;
export const USER_HISTORY_STALE_TIME = 60_000;
export const USER_HISTORY_QUERY_ROOT = ['user-history'] as const;

export const getUserHistoryQueryKey = (principal: UserHistoryPrincipal | undefined, kind: UserHistoryKind) =>
  [...USER_HISTORY_QUERY_ROOT, principal ?? 'pending', kind] as const;

/** Key, times and load of one history. It does not load until `principal` is known. */
export const userHistoryQuery = (principal: UserHistoryPrincipal | undefined, kind: UserHistoryKind) =>
  queryOptions({
    queryKey: getUserHistoryQueryKey(principal, kind),
    // Read from the key, the answer belongs to it even when somebody has signed in or out meanwhile.
    queryFn: ({ queryKey: [, whose, which] }) =>
      fetchUserHistoryDeals(which, USER_HISTORY_SHARED_LIMIT, whose),
    enabled: principal !== undefined,
    staleTime: USER_HISTORY_STALE_TIME,
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/**
 * Loads the histories on screen again. All others load anew when they are shown. A load that is running already is not
 * repeated.
 */
export const refetchUserHistoryQueries = (cache: QueryClient): Promise<void> =>
  cache.refetchQueries({ queryKey: USER_HISTORY_QUERY_ROOT, type: 'active' }, { cancelRefetch: false });
