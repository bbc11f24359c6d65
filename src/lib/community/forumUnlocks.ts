import { type CommunitySubforum, isCommunitySubforumLocked } from './forums';

interface ForumUnlocks {
  /** Open, and not seen so far. */
  pending: CommunitySubforum[];
  /** On a first run, what to store as seen: forums that were open all along are no news. */
  seed: string[] | null;
}

export function resolveForumUnlocks(
  forums: readonly CommunitySubforum[],
  seen: readonly string[] | null,
  now: number,
): ForumUnlocks {
  const open = forums.filter((forum) => !isCommunitySubforumLocked(forum, now));
  if (!seen) return { pending: [], seed: open.map(({ slug }) => slug) };
  return { pending: open.filter(({ slug }) => !seen.includes(slug)), seed: null };
}

export function msUntilNextForumUnlock(forums: readonly CommunitySubforum[], now: number): number | null {
  const waits = forums.map(({ unlocksAt }) => Date.parse(unlocksAt ?? '') - now).filter((wait) => wait > 0);
  return waits.length > 0 ? Math.min(...waits) : null;
}
