import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { useMyBadges } from '@/hooks/useMyBadges';
import { addBadgeMetricRecordedListener } from '@/lib/badges/badgeMetrics';
import { useMyBadgesStore } from '@/stores/my-badges-store';

import { UnlockCelebration } from './unlock/UnlockCelebration';
import { useBadgeUnlocks } from './unlock/useBadgeUnlocks';

/** A burst of counts causes one reload, this long after the last. */
const RELOAD_DELAY_MS = 1500;

/** Keeps the shopper's badges current, and celebrates those that can be won anywhere in the app. */
export function GlobalBadgeUnlocks() {
  const router = useRouter();
  const userId = useAuth().user?.id;
  const enabled = useProfileBadgesEnabled() && userId !== undefined;
  const { badges, reload } = useMyBadges(enabled);
  const { newBadges, clearNewBadges } = useBadgeUnlocks(enabled, userId, badges, 'watched');

  useEffect(() => {
    const { ownerId, clear } = useMyBadgesStore.getState();
    if (ownerId && ownerId !== userId) clear();
  }, [userId]);

  useEffect(() => {
    if (!enabled) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const metrics = addBadgeMetricRecordedListener(() => {
      clearTimeout(timer);
      timer = setTimeout(reload, RELOAD_DELAY_MS);
    });
    return () => {
      metrics.remove();
      clearTimeout(timer);
    };
  }, [enabled, reload]);

  useAppActivity((event) => {
    if (enabled && event.type === 'foreground') void reload();
  });

  return (
    <UnlockCelebration
      badges={newBadges}
      onDismissed={clearNewBadges}
      onShowOff={() => router.navigate('/badges')}
    />
  );
}
