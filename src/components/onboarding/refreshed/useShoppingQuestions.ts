import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useShoppingPreferences } from '@/hooks/useShoppingPreferences';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { shoppingPreferencesStorage, syncShoppingPreferences } from '@/lib/preferences/preferencesStorage';
import {
  emptyMemberships,
  type Memberships,
  type ShoppingAnswer,
  type ShoppingPreferences,
} from '@/lib/preferences/shoppingPreferences';
import type { FavoriteStoreKey } from '@korvanta/constants';

import { useOnboardingAnalytics } from '../OnboardingExperimentContext';
import type { TutorialFlow } from '../shared/useTutorialFlow';

/** The whole record as it is stored now, or null when the device could not store it. */
function save(userId: string | null, answer: ShoppingAnswer): ShoppingPreferences | null {
  try {
    return shoppingPreferencesStorage.saveAnswer(userId, answer);
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.UI }, 'Could not save shopping preferences', error);
    return null;
  }
}

/** The questions about stores and memberships. Earlier answers are preselected, without waiting for the account. */
export function useShoppingQuestions({ slide, handleNext, goToPrevious }: TutorialFlow) {
  const { track } = useOnboardingAnalytics();
  const { user } = useAuth();
  const stored = useShoppingPreferences(user);
  const [chosenStores, setStores] = useState<FavoriteStoreKey[]>();
  const [chosenMemberships, setMemberships] = useState<Memberships>();
  const [saveError, setSaveError] = useState(false);
  const stores = chosenStores ?? stored.stores?.value ?? [];
  const memberships = chosenMemberships ?? stored.memberships?.value ?? emptyMemberships();
  const question: ShoppingAnswer['question'] = slide.step === 'favorite_stores' ? 'stores' : 'memberships';

  const loadDraft = useEffectEvent(async () => {
    const { syncError } = await shoppingPreferencesStorage.loadDraft(user);
    if (syncError)
      logger.warn(
        { context: LOG_CONTEXTS.AUTH },
        'Shopping preferences sync deferred; opening cached answers',
      );
  });
  useEffect(() => void loadDraft(), []);

  const isLeaving = useRef(false);
  useEffect(() => {
    isLeaving.current = false;
  }, [slide.id]);

  function persistShoppingAnswer(status: ShoppingAnswer['status']): boolean {
    const record = save(
      user?.id ?? null,
      question === 'stores' ? { question, status, value: stores } : { question, status, value: memberships },
    );
    if (!record) return false;
    if (user) syncShoppingPreferences(user.id);
    void track('onboarding_shopping_preferences_answered', {
      question,
      status,
      favorite_store_keys: record.stores?.value ?? [],
      ...(record.memberships?.value ?? emptyMemberships()),
    });
    return true;
  }

  function onContinue() {
    if (isLeaving.current) return;
    const isSaved = persistShoppingAnswer('answered');
    isLeaving.current = isSaved;
    setSaveError(!isSaved);
    if (isSaved) void handleNext();
  }

  function onSkip() {
    if (isLeaving.current) return;
    isLeaving.current = true;
    persistShoppingAnswer('skipped');
    if (question === 'stores') setStores([]);
    else setMemberships(emptyMemberships());
    setSaveError(false);
    void handleNext();
  }

  function onBack() {
    setSaveError(false);
    goToPrevious();
  }

  return {
    question,
    stores,
    memberships,
    saveError,
    onStoresChange: setStores,
    onMembershipsChange: setMemberships,
    onContinue,
    onSkip,
    onBack,
  };
}
