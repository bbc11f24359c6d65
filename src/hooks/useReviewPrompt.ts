import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { logger } from '@/lib/logger';
import { disarmSurvey } from '@/lib/reviews/pendingSurvey';
import { onBrowserHandOff, type PresentSurvey, tryPresentPendingSurvey } from '@/lib/reviews/presentSurvey';
import { shouldShowFeedbackModal } from '@/lib/reviews/surveyFlags';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';

export const useIsFeedbackEnabled = (): boolean =>
  useInfluencerModeStore(({ value }) => shouldShowFeedbackModal(value));

/** Looks for a survey armed for this deal: when its screen comes to the front, and when the shopper is back from the store. */
export function useReviewPrompt(
  { asin, deal_hash }: { asin: string; deal_hash?: string | null },
  onPresent: PresentSurvey,
): void {
  const isEnabled = useIsFeedbackEnabled();
  const isFocused = useIsFocused();
  const present = useEffectEvent(onPresent);

  useEffect(() => {
    if (!isFocused) return;
    const run = new AbortController();
    const deal = { asin, deal_hash: deal_hash ?? null, user_id: null };
    function attempt() {
      if (AppState.currentState === 'background') return;
      const work = isEnabled
        ? tryPresentPendingSurvey(deal, (data, turn) => present(data, turn), run.signal)
        : disarmSurvey();
      work.catch((error) => logger.error('Failed to show feedback survey:', error));
    }

    attempt();
    const appState = AppState.addEventListener('change', (state) => state === 'active' && attempt());
    const stopListening = onBrowserHandOff(attempt);
    return () => {
      run.abort();
      appState.remove();
      stopListening();
    };
  }, [asin, deal_hash, isEnabled, isFocused]);
}
