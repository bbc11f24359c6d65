import { useEffect, useMemo, useState } from 'react';
import { create } from 'zustand';

import { msUntilNextForumUnlock, resolveForumUnlocks } from '@/lib/community/forumUnlocks';
import { readJson } from '@/lib/storage/readJson';
import { mmkv } from '@/lib/storage/stores';
import { useCommunitySubforumsStore } from '@/stores/community-subforums-store';

import { useCommunitySubforums } from '../useCommunitySubforums';

const SEEN_KEY = 'community_forum_unlocks_seen';
const WAKE_UP_MARGIN_MS = 500;
const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** Null when it was never stored; damage counts as an empty list. */
function readSeen(): string[] | null {
  const stored = readJson(mmkv, SEEN_KEY);
  if (Array.isArray(stored)) return stored.filter((slug) => typeof slug === 'string');
  return mmkv.getAllKeys().includes(SEEN_KEY) ? [] : null;
}

const useSeenForums = create(() => ({ seen: readSeen() }));

function markSeen(slugs: readonly string[]): void {
  const seen = [...new Set([...(useSeenForums.getState().seen ?? []), ...slugs])];
  try {
    mmkv.set(SEEN_KEY, JSON.stringify(seen));
  } catch {
    // What was seen still holds for this run of the app.
  }
  useSeenForums.setState({ seen });
}

/** The forums that have opened since this phone last looked. While `enabled`, it wakes when the next one is due. */
export function useCommunityForumUnlocks(enabled: boolean) {
  const { forums, clockOffsetMs } = useCommunitySubforums();
  const fetchedAt = useCommunitySubforumsStore((state) => state.fetchedAt);
  const { seen } = useSeenForums();

  // Nothing is judged before the first answer: the phone's clock may be wrong, and a failed load lists no forums.
  const [judgedAt, setJudgedAt] = useState(() => (fetchedAt > 0 ? Date.now() + clockOffsetMs : null));
  if (judgedAt === null && fetchedAt > 0) setJudgedAt(fetchedAt + clockOffsetMs);

  const unlocks = useMemo(
    () => (forums && judgedAt !== null ? resolveForumUnlocks(forums, seen, judgedAt) : null),
    [forums, seen, judgedAt],
  );
  const seed = unlocks?.seed;
  useEffect(() => {
    if (seed) markSeen(seed);
  }, [seed]);

  useEffect(() => {
    if (!enabled || !forums || judgedAt === null) return;
    const wait = msUntilNextForumUnlock(forums, judgedAt);
    if (wait === null) return;
    const left = Math.max(judgedAt + wait - (Date.now() + clockOffsetMs), 0);
    const timer = setTimeout(
      () => setJudgedAt(Date.now() + clockOffsetMs),
      Math.min(left + WAKE_UP_MARGIN_MS, LONGEST_TIMER_MS),
    );
    return () => clearTimeout(timer);
  }, [enabled, forums, judgedAt, clockOffsetMs]);

  return { pending: (enabled && unlocks?.pending) || [], markSeen };
}
