import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useTranslations } from 'use-intl';

import { useUserProfileStore } from '@/stores/user-profile-store';
import { fetchSharedProfile } from '@/stores/user-profile-store/fetchSharedProfile';
import {
  saveProfile,
  type ProfileChanges,
  type ProfileUpdateResult,
} from '@/stores/user-profile-store/saveProfile';

import { useAuth } from './useAuth';

/** The shopper for whom any screen was last rendered. */
let presentUserId: string | undefined;

/**
 * The signed-in shopper's profile, loaded when it is missing or old. Its actions keep their identity and act
 * for whoever is signed in when they are called; of a screen that has closed, only for the shopper who had it open. To
 * read one field, select it from the store instead.
 */
export function useUserProfile({ createReferralCode = false }: { createReferralCode?: boolean } = {}) {
  const { user, loading: isAuthLoading } = useAuth();
  const t = useTranslations('hooks.useUserProfile');
  const profile = useUserProfileStore((state) => state.profile);
  const loading = useUserProfileStore((state) => state.loading);
  const error = useUserProfileStore((state) => state.error);
  const isSignupFlow = useUserProfileStore((state) => state.isSignupFlow);
  const clearCache = useUserProfileStore((state) => state.clearCache);
  const setSignupFlag = useUserProfileStore((state) => state.setSignupFlag);

  const userId = user?.id;
  const latest = useRef({ userId, isAuthLoading, t });
  useLayoutEffect(() => {
    latest.current = { userId, isAuthLoading, t };
    presentUserId = userId;
  });

  const refetch = useCallback(
    async (force = false): Promise<void> => {
      const { userId, isAuthLoading, t } = latest.current;
      if (userId !== presentUserId) return;
      if (userId) await fetchSharedProfile(userId, createReferralCode, force, () => t('errors.fetchFailed'));
      else if (!isAuthLoading) clearCache();
    },
    [createReferralCode, clearCache],
  );

  /** For reloads that the shopper has not asked for: after a failure the page stays as it is. */
  const refresh = useCallback(
    async (force = false): Promise<void> => {
      await refetch(force);
      const { profile, setError } = useUserProfileStore.getState();
      if (profile) setError(null);
    },
    [refetch],
  );

  const updateProfile = useCallback(async (changes: ProfileChanges): Promise<ProfileUpdateResult> => {
    const { userId, t } = latest.current;
    const held = useUserProfileStore.getState().profile;
    if (!held || held.id !== userId) return { error: t('errors.noUserOrProfile') };
    return saveProfile(held, changes, () => t('errors.updateFailed'));
  }, []);

  useEffect(() => void refetch(), [userId, isAuthLoading, refetch]);

  return {
    profile,
    loading,
    error,
    isSignupFlow,
    refetch,
    refresh,
    updateProfile,
    clearCache,
    setSignupFlag,
  };
}
