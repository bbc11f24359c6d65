import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useTranslations } from 'use-intl';

import { useUserProfileStore, type UserProfile } from '@/stores/user-profile-store';
import {
  fetchSharedProfile,
  showSaved as showSavedProfile,
} from '@/stores/user-profile-store/fetchSharedProfile';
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
    async (force = false, isQuiet = false): Promise<void> => {
      const { userId, isAuthLoading, t } = latest.current;
      if (userId !== presentUserId) return;
      const fallbackText = () => t('errors.fetchFailed');
      if (userId) await fetchSharedProfile(userId, createReferralCode, force, fallbackText, isQuiet);
      else if (!isAuthLoading) clearCache();
    },
    [createReferralCode, clearCache],
  );

  /** For reloads that the shopper has not asked for: after a failure the page stays as it is. */
  const refresh = useCallback((force = false): Promise<void> => refetch(force, true), [refetch]);

  /** Shows at once what has just been saved, and reads the rest anew. */
  const showSaved = useCallback(
    (changes: Partial<UserProfile> = {}): void => {
      const { userId } = latest.current;
      if (userId) showSavedProfile(userId, changes);
      void refresh(true);
    },
    [refresh],
  );

  const updateProfile = useCallback(async (changes: ProfileChanges): Promise<ProfileUpdateResult> => {
    const { userId, t } = latest.current;
    const held = useUserProfileStore.getState().profile;
    if (!held || held.id !== userId) return { error: t('errors.noUserOrProfile') };
    return saveProfile(held, changes, () => t('errors.updateFailed'));
  }, []);

  useEffect(() => void refresh(), [userId, isAuthLoading, refresh]);

  return {
    profile,
    loading,
    error,
    isSignupFlow,
    refetch,
    refresh,
    showSaved,
    updateProfile,
    clearCache,
    setSignupFlag,
  };
}
