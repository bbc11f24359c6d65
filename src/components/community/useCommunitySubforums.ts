import { useEffect, useMemo } from 'react';

import {
  refreshStaleCommunitySubforums,
  useCommunitySubforumsStore,
} from '@/stores/community-subforums-store';

/** The forums, loaded when they are missing or old. The answer keeps its identity until they change. */
export function useCommunitySubforums() {
  const forums = useCommunitySubforumsStore((state) => state.forums);
  const clockOffsetMs = useCommunitySubforumsStore((state) => state.clockOffsetMs);
  useEffect(() => refreshStaleCommunitySubforums(), []);
  return useMemo(
    () => ({
      forums,
      clockOffsetMs,
      find: (slug: string | null | undefined) =>
        (slug && forums?.find((forum) => forum.slug === slug)) || null,
    }),
    [forums, clockOffsetMs],
  );
}
