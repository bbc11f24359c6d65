import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import type { SearchPreview } from '@/hooks/useSearchPreview';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { recordSuggestionSlate, SUGGESTION_SLATE_SETTLE_MS } from '@korvanta/utils/suggestionSlate';

import type { SearchLandingRow } from './landingRows';

/**
 * Reports a list of suggestions once it has stood still before the shopper. With reporting off, presses still name
 * their list.
 */
export function useSuggestionSlate(preview: SearchPreview, rows: readonly SearchLandingRow[]): void {
  const { track } = useAnalytics();
  const isReported = useFeatureFlag(FEATURE_FLAG_KEYS.SUGGESTION_SLATE_LOGGING) !== false;
  const shown = {
    prefix: preview.query,
    variant: preview.suggestionVariant,
    modelVersion: preview.suggestionModelVersion,
    experimentVariant: preview.suggestionExperimentVariant,
    rerankerEligible: preview.suggestionRerankerEligible,
    items: rows.map(({ type, text }) => ({ type, text })),
  };
  // This page stays mounted behind the results, where its list goes on changing.
  const isInFront = useIsFocused();
  const settledContent =
    isInFront && rows.length > 0 && !preview.isFetchingSuggestions && JSON.stringify(shown);

  const report = useEffectEvent(() => {
    const slate = recordSuggestionSlate(shown);
    if (slate && isReported) track('search_suggestions_shown', { ...slate, source: 'korvanta_app' });
  });

  useEffect(() => {
    if (!settledContent) return;
    const timer = setTimeout(() => {
      try {
        report();
      } catch (error) {
        logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to log suggestion slate:', error);
      }
    }, SUGGESTION_SLATE_SETTLE_MS);
    return () => clearTimeout(timer);
  }, [settledContent, isReported]);
}
