import { useCallback, useEffect, useMemo } from 'react';

import { useMyBadgesStore } from '@/stores/my-badges-store';
import { badgeSlug } from '@korvanta/user-badges';

import { useAuth } from './useAuth';
import { useCommunityEnabled } from './useCommunityFlags';

/** The badges of whoever is signed in, never those of the shopper before. Loads only while `enabled`. */
export function useMyBadges(enabled: boolean) {
  const userId = useAuth().user?.id ?? null;
  const hasCommunity = useCommunityEnabled();
  const all = useMyBadgesStore((state) => (state.ownerId === userId ? state.badges : null));
  const loading = useMyBadgesStore((state) => state.ownerId === userId && state.loading);
  const loadError = useMyBadgesStore((state) => state.ownerId === userId && state.loadError);
  const load = useMyBadgesStore((state) => state.load);

  useEffect(() => {
    if (enabled) void load(userId);
  }, [enabled, userId, load]);

  const badges = useMemo(
    () => (all && !hasCommunity ? all.filter(({ id }) => badgeSlug(id) !== 'community_charisma') : all),
    [all, hasCommunity],
  );
  const reload = useCallback(() => load(userId, true), [load, userId]);
  return { badges, loading, loadError, reload };
}
