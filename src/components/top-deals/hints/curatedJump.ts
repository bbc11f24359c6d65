import { pause } from '@korvanta/utils/pause';

import type { TopFeedView } from '../feed/feedView';

export const MAX_CURATED_JUMP_PAGE_LOADS = 12;
export const CURATED_JUMP_POLL_MS = 150;
export const MAX_CURATED_JUMP_IN_FLIGHT_WAIT_MS = 30_000;

interface CuratedJump {
  getSnapshot(): TopFeedView;
  loadMore(): Promise<void>;
  wait?(milliseconds: number): Promise<unknown>;
}

/** Loads pages until it is known where the curated deals end. Returns the position of the last one, if there is one. */
export async function resolveCuratedJumpTarget({
  getSnapshot,
  loadMore,
  wait = pause,
}: CuratedJump): Promise<number | null> {
  let waited = 0;
  for (let loads = 0; loads < MAX_CURATED_JUMP_PAGE_LOADS && getSnapshot().boundaryIndex === null;) {
    const { hasMore, loadingMore } = getSnapshot();
    if (!hasMore || (loadingMore && waited >= MAX_CURATED_JUMP_IN_FLIGHT_WAIT_MS)) return null;
    await (loadingMore ? wait(CURATED_JUMP_POLL_MS) : loadMore());
    waited = loadingMore ? waited + CURATED_JUMP_POLL_MS : 0;
    if (!loadingMore) loads += 1;
  }
  const { boundaryIndex } = getSnapshot();
  return boundaryIndex ? boundaryIndex - 1 : null;
}
