import { create } from 'zustand';

import type { UserProfile } from './userProfile';
import { useInfluencerModeStore } from '../influencer-mode-store';

const FRESH_FOR_MS = 5 * 60_000;
/** Codes of this version are built from the shopper's name; older ones were random. */
const CURRENT_REFERRAL_VERSION = 2;

interface UserProfileState {
  profile: UserProfile | null;
  /** True during a first load and an edit; a refresh leaves the held profile on screen. */
  loading: boolean;
  error: string | null;
  /** When the profile was stored; 0 while none has been. */
  lastFetch: number;
  isSignupFlow: boolean;
  requestUserId: string | null;
  /** Grows with every change of shopper; an answer counts only in the generation that asked for it. */
  requestGeneration: number;
  claimProfileUser(userId: string): number;
  setProfile(profile: UserProfile | null): void;
  setLoading(loading: boolean): void;
  setError(error: string | null): void;
  shouldRefetch(userId: string, force?: boolean, needsReferral?: boolean): boolean;
  clearCache(): void;
  setSignupFlag(isSignupFlow: boolean): void;
}

const NO_PROFILE = { profile: null, lastFetch: 0 };
const AT_REST = { loading: false, error: null };

const setInfluencerMode = (isOn: boolean) => useInfluencerModeStore.getState().set(isOn);

export const useUserProfileStore = create<UserProfileState>()((set, get) => ({
  ...NO_PROFILE,
  ...AT_REST,
  isSignupFlow: false,
  requestUserId: null,
  requestGeneration: 0,

  claimProfileUser(userId) {
    const { profile, requestUserId, requestGeneration } = get();
    if (requestUserId === userId) return requestGeneration;
    const isSameUser = profile?.id === userId;
    set({
      ...AT_REST,
      ...(!isSameUser && NO_PROFILE),
      requestUserId: userId,
      requestGeneration: requestGeneration + 1,
    });
    // At the first claim after a start there was no shopper before: the stored flag is this shopper's own.
    if (!isSameUser && (profile || requestUserId)) setInfluencerMode(false);
    return requestGeneration + 1;
  },

  setProfile(profile) {
    set({ profile, lastFetch: Date.now() });
    if (profile) setInfluencerMode(profile.is_influencer ?? false);
  },

  setLoading: (loading) => set({ loading }),
  setError: (error) => set({ error }),

  shouldRefetch(userId, force = false, needsReferral = false) {
    const { profile, lastFetch } = get();
    if (force || profile?.id !== userId) return true;
    const hasReferral = profile.referral_code && profile.referral_code_version === CURRENT_REFERRAL_VERSION;
    return (needsReferral && !hasReferral) || Date.now() - lastFetch > FRESH_FOR_MS;
  },

  clearCache() {
    set({ ...NO_PROFILE, ...AT_REST, requestUserId: null, requestGeneration: get().requestGeneration + 1 });
    setInfluencerMode(false);
  },

  setSignupFlag: (isSignupFlow) => set({ isSignupFlow }),
}));

/** Whether an answer has been stored and no first load runs: rights can be decided. */
export const useProfileSettled = (): boolean =>
  useUserProfileStore((state) => state.lastFetch !== 0 && !state.loading);

export const useIsAdmin = (): boolean => useUserProfileStore((state) => state.profile?.is_admin === true);

/** Claims the store for this shopper; what it gives tells at any later time whether the claim still holds. */
export function claimProfile(userId: string): () => boolean {
  const generation = useUserProfileStore.getState().claimProfileUser(userId);
  return () => useUserProfileStore.getState().requestGeneration === generation;
}

export const isNobodyHere = (): boolean => useUserProfileStore.getState().requestUserId === null;
