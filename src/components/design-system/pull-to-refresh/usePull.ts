import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { triggerRigidImpact } from '@/lib/platform/haptics';

import {
  DEAL_REFRESH_THRESHOLD,
  getAndroidPullDistance,
  getDealRefreshArmState,
  getDealRefreshPullDistance,
  shouldTriggerDealRefresh,
} from './pullLogic';

const RETURN = { duration: 160 };

/** Lists that bounce past their top pull themselves; elsewhere a gesture over the list does it. */
export const LIST_BOUNCES = Platform.OS === 'ios';

interface PullOptions {
  enabled: boolean;
  refreshing: boolean;
  onRefresh: () => unknown;
}

/** The pull as such: its distance, the drag that drives it, and the refresh that a release starts. */
export function usePull({ enabled, refreshing, onRefresh }: PullOptions) {
  const pullDistance = useSharedValue(0);
  const pullArmed = useSharedValue(false);
  const scrollY = useSharedValue(0);
  const refreshingState = useSharedValue(refreshing);

  const letGo = () => {
    'worklet';
    pullDistance.set(withTiming(0, RETURN));
    pullArmed.set(false);
  };

  const endRefresh = useEffectEvent(letGo);
  useEffect(() => {
    refreshingState.set(refreshing);
    if (!refreshing) endRefresh();
  }, [refreshing, refreshingState]);

  const runRefresh = async () => {
    try {
      await onRefresh();
    } catch {
      // Telling the shopper is the caller's part; the list is let go either way.
    }
    requestAnimationFrame(() => {
      if (!refreshingState.get()) letGo();
    });
  };

  const follow = (distance: number) => {
    'worklet';
    pullDistance.set(distance);
    const { armed, triggerHaptic } = getDealRefreshArmState(pullArmed.get(), distance, refreshing);
    pullArmed.set(armed);
    if (triggerHaptic) scheduleOnRN(triggerRigidImpact);
  };

  const followScroll = (offsetY: number) => {
    'worklet';
    if (!enabled) return;
    scrollY.set(Math.max(offsetY, 0));
    if (LIST_BOUNCES) follow(getDealRefreshPullDistance(offsetY));
  };

  /** The end of a drag over a list that bounces: there the list itself is the gesture. */
  const endListDrag = (offsetY: number) => {
    if (LIST_BOUNCES && shouldTriggerDealRefresh(enabled, offsetY, refreshing)) void runRefresh();
  };

  const move = (travel: number) => {
    'worklet';
    follow(getAndroidPullDistance(travel));
  };

  const release = (travel: number) => {
    'worklet';
    if (!shouldTriggerDealRefresh(enabled, -getAndroidPullDistance(travel), refreshing)) return letGo();
    pullDistance.set(DEAL_REFRESH_THRESHOLD);
    pullArmed.set(false);
    scheduleOnRN(runRefresh);
  };

  const drag = { isEnabled: enabled && !refreshing && !LIST_BOUNCES, scrollY, move, release, cancel: letGo };
  return { pullDistance, drag, followScroll, endListDrag };
}

/** What a finger on the list tells the pull: how far down it has gone, and how it has ended. */
export type PullDrag = ReturnType<typeof usePull>['drag'];
