import { type Href, router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useStableHandler } from '@/hooks/useStableHandler';
import { getDealBackAction } from '@/lib/navigation/dealBackAction';
import { goBackOr } from '@/lib/navigation/moves';
import { addBackListener } from '@/lib/platform/backButton';
import { hasForgottenPage } from '@/lib/platform/rebuiltPage';

/** The page's way back, which the device's back key takes too. */
export function useDealBack(backPath?: string, preferHistory = false): () => void {
  const goBack = useStableHandler(() => {
    const canGoBack = router.canGoBack() || hasForgottenPage();
    const action = getDealBackAction(backPath, canGoBack, preferHistory);
    if (action.type === 'back') goBackOr(null);
    else router.replace(action.type === 'replace' ? (action.path as Href) : '/(tabs)/home');
  });

  // Added once for each focus: a listener that is added again would take the key from an open sheet.
  useFocusEffect(
    useCallback(
      () =>
        addBackListener(() => {
          goBack();
          return true;
        }),
      [goBack],
    ),
  );
  return goBack;
}
