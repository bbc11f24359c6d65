import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { useMyBadges } from '@/hooks/useMyBadges';
import { addBadgeMetricRecordedListener } from '@/lib/badges/badgeMetrics';
import { countToday } from '@/lib/badges/followDailyActivity';
import { completesWithin } from '@/lib/completesWithin';
import { useMyBadgesStore } from '@/stores/my-badges-store';

import { UnlockCelebration } from './unlock/UnlockCelebration';
import { useBadgeUnlocks } from './unlock/useBadgeUnlocks';

/** A burst of counts causes one reload, this long after the last. */
const RELOAD_DELAY_MS = 1500;
/** The badges wait no longer than this for today to be counted. */
const LONGEST_COUNT_MS = 5000;

/** Keeps the shopper's badges current, and celebrates those that can be won anywhere in the app. */
export function GlobalBadgeUnlocks() {
  const router = useRouter();
  const userId = useAuth().user?.id;
  const enabled = useProfileBadgesEnabled() && userId !== undefined;
  const [countedFor, setCountedFor] = useState<string>();
  const { badges, reload } = useMyBadges(enabled && countedFor === userId);
  const { newBadges, clearNewBadges } = useBadgeUnlocks(enabled, userId, badges, 'watched');

  // The visit of today may win a badge. It is counted before the badges load, so that they load only once.
  useEffect(() => {
    if (!userId) return;
    let isHere = true;
    void completesWithin(countToday(userId), LONGEST_COUNT_MS).then(() => isHere && setCountedFor(userId));
    return () => {
      isHere = false;
    };
  }, [userId]);

  useEffect(() => {
    const { ownerId, clear } = useMyBadgesStore.getState();
    if (ownerId && ownerId !== userId) clear();
  }, [userId]);

  useEffect(() => {
    if (!enabled) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const metrics = addBadgeMetricRecordedListener(() => {
      // If the badges have not been loaded yet, their first load will include this count.
      if (useMyBadgesStore.getState().ownerId !== userId) return;
      clearTimeout(timer);
      timer = setTimeout(reload, RELOAD_DELAY_MS);
    });
    return () => {
      metrics.remove();
      clearTimeout(timer);
    };
  }, [enabled, userId, reload]);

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
