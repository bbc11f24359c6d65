/*
 * Follows one store through a failed load, a good one and another failure, moving a fake clock by
 * hand.
 */
import { api } from '@korvanta/api';

import {
  refreshCommunitySubforums,
  refreshStaleCommunitySubforums,
  useCommunitySubforumsStore,
} from './community-subforums-store';

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));

test("forums load once a minute at most, measure the backend's clock, and outlast a failure", async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(100_000);
  const list = jest.spyOn(api.community, 'listSubforums').mockRejectedValue(new Error('offline'));
  const state = useCommunitySubforumsStore.getState;
  await refreshCommunitySubforums();
  expect(state()).toMatchObject({ forums: [], fetchedAt: 0 });

  const forum = { slug: 'gifts', name: 'Gifts', emoji: '', theme: 'festive-red' };
  // `mockClear` resets the call count but keeps the rejecting behaviour, so only the next request
  // succeeds and later ones fail again.
  list.mockClear().mockResolvedValueOnce({ subforums: [forum], now: new Date(100_600).toISOString() });
  refreshStaleCommunitySubforums();
  clock.mockReturnValue(100_200);
  await refreshCommunitySubforums();
  clock.mockReturnValue(159_000);
  refreshStaleCommunitySubforums();
  // The second refresh came while the first was running and sent no request of its own. At 159_000
  // the answer from 100_200 is 58_800 ms old, still fresh.
  expect(list).toHaveBeenCalledTimes(1);

  clock.mockReturnValue(161_000);
  refreshStaleCommunitySubforums();
  expect(list).toHaveBeenCalledTimes(2);
  await refreshCommunitySubforums();
  // The request ran from 100_000 to 100_200, so its midpoint is 100_100 and the backend's 100_600
  // is 500 ahead.
  expect(state()).toMatchObject({ forums: [{ slug: 'gifts' }], clockOffsetMs: 500 });
});
