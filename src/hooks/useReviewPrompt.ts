import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { logger } from '@/lib/logger';
import { disarmSurvey } from '@/lib/reviews/pendingSurvey';
import { onBrowserHandOff, type PresentSurvey, tryPresentPendingSurvey } from '@/lib/reviews/presentSurvey';
import { shouldShowFeedbackModal } from '@/lib/reviews/surveyFlags';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';

import { usePagePlace } from './usePagePlace';

export const useIsFeedbackEnabled = (): boolean =>
  useInfluencerModeStore(({ value }) => shouldShowFeedbackModal(value));

/**
 * Looks for a survey of this deal, while the shopper is at it: when its page or screen comes to the front, and when they
 * are back from the store.
 */
export function useReviewPrompt(
  { asin, deal_hash }: { asin: string; deal_hash?: string | null },
  onPresent: PresentSurvey,
): void {
  const isEnabled = useIsFeedbackEnabled();
  const isFocused = useIsFocused();
  const { index, shownPage } = usePagePlace();
  const present = useEffectEvent(onPresent);

  useEffect(() => {
    if (!isFocused) return;
    let run = new AbortController();
    const deal = { asin, deal_hash: deal_hash ?? null, user_id: null };
    function attempt() {
      run.abort();
      if (AppState.currentState === 'background' || shownPage.getState() !== index) return;
      run = new AbortController();
      const work = isEnabled
        ? tryPresentPendingSurvey(deal, (data, turn) => present(data, turn), run.signal)
        : disarmSurvey();
      work.catch((error) => logger.error('Failed to show feedback survey:', error));
    }

    attempt();
    const appState = AppState.addEventListener('change', (state) => state === 'active' && attempt());
    const stopListening = onBrowserHandOff(attempt);
    const stopFollowing = shownPage.subscribe(attempt);
    return () => {
      run.abort();
      appState.remove();
      stopListening();
      stopFollowing();
    };
  }, [asin, deal_hash, isEnabled, isFocused, index, shownPage]);
}
