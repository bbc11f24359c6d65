import { createPersistedFlagStore } from './createPersistedFlagStore';

/** Mirrors whether the signed-in shopper is an influencer, so that a cold start looks right at once. */
export const useInfluencerModeStore = createPersistedFlagStore('influencer-mode');
