/*
 * Loads the community's forums and estimates how far the backend's clock is from the phone's. Both
 * refresh functions go through one load guard; the stale variant first checks the age of the last
 * answer. List, offset and arrival time are set together, so readers do not see them from
 * different answers.
 */
import { create } from 'zustand';

import { type CommunitySubforum, toCommunitySubforum } from '@/lib/community/forums';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { createLoadGuard } from '@/lib/createLoadGuard';
import { api } from '@korvanta/api';
import { isText } from '@korvanta/utils/texts';

export interface CommunitySubforumsState {
  /** Null until the first load has ended; empty when it failed. */
  forums: CommunitySubforum[] | null;
  /** The backend's clock less the phone's. */
  clockOffsetMs: number;
  /** When the last answer arrived; 0 before any. */
  fetchedAt: number;
}

const FRESH_FOR_MS = 60_000;

export const useCommunitySubforumsStore = create<CommunitySubforumsState>(() => ({
  forums: null,
  clockOffsetMs: 0,
  fetchedAt: 0,
}));

const loads = createLoadGuard();

async function load(): Promise<void> {
  const askedAt = Date.now();
  try {
    const { subforums, now } = await api.community.listSubforums();
    const fetchedAt = Date.now();
    // Takes the backend to have read its clock halfway through the request: asked at 1_000,
    // answered at 1_400 and `now` at 1_500 give 1_500 - 1_200 = 300. A missing or unreadable `now`
    // parses to NaN, which `|| 0` turns into no offset.
    const clockOffsetMs = Date.parse(now ?? '') - (askedAt + fetchedAt) / 2 || 0;
    useCommunitySubforumsStore.setState({
      forums: subforums.filter((row) => isText(row?.slug) && isText(row.name)).map(toCommunitySubforum),
      clockOffsetMs,
      fetchedAt,
    });
  } catch (error) {
    logCommunityFailure('forums fetch', error);
    // Only a first failure sets the empty list; a list already held stays. `fetchedAt` is left
    // alone, so a failure does not count as fresh.
    if (!useCommunitySubforumsStore.getState().forums) useCommunitySubforumsStore.setState({ forums: [] });
  }
}

/** Never fails. */
export const refreshCommunitySubforums = (): Promise<void> => loads.run(load);

export function refreshStaleCommunitySubforums(): void {
  if (Date.now() - useCommunitySubforumsStore.getState().fetchedAt > FRESH_FOR_MS)
    void refreshCommunitySubforums();
}
