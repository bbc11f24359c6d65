import { useEffect } from 'react';

import type { Analytics } from '@/lib/analytics/createAnalytics';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { guarded } from '@/lib/guarded';
import { appPreferencesMmkv, mmkv } from '@/lib/storage';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';

const { REFERRAL_ID, REFERRAL_SENT, UNANSWERED_REFERRAL } = STORAGE_KEYS_TRACKING;

/** Reports the friend's code that was left on this device, once, and not before the backend has answered about it. */
export function useReferralCheck(track: Analytics['track']): void {
  const hasClient = usePostHog() !== null;
  useEffect(() => {
    if (!hasClient) return;
    guarded('Failed to process referral ID for PostHog', () => {
      const referId = mmkv.getString(REFERRAL_ID);
      if (!referId || mmkv.getString(REFERRAL_SENT)) return;
      if (appPreferencesMmkv.getString(UNANSWERED_REFERRAL)) return;
      void track('referral_code_used', { referId });
      mmkv.set(REFERRAL_SENT, 'true');
    });
  }, [track, hasClient]);
}
