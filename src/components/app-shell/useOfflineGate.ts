import * as SplashScreen from 'expo-splash-screen';
import { useEffect, useState } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import {
  fetchReachability,
  refreshReachability,
  subscribeReachability,
  type Reachability,
} from '@/lib/platform/reachability';

/** Before the first answer, and while the phone does not know, the app counts as connected. */
const isCutOff = ({ isConnected }: Reachability) => isConnected === false;

/** Whether the phone has no connection, and a way to look again. */
export function useOfflineGate() {
  const { track } = useAnalytics();
  const [isOffline, setIsOffline] = useState(false);
  const [isRetrying, setIsRetrying] = useState(false);

  useEffect(() => {
    let isMounted = true;
    let isShown = false;
    const receive = (state: Reachability) => {
      if (!isMounted) return;
      setIsOffline(isCutOff(state));
      if (isCutOff(state) === isShown) return;
      isShown = !isShown;
      track(isShown ? 'offline_gate_shown' : 'offline_gate_auto_resolved');
    };
    const stop = subscribeReachability(receive);
    fetchReachability()
      .then(receive, () => {})
      .then(() => SplashScreen.hideAsync())
      .catch(() => {});
    return () => {
      isMounted = false;
      stop();
    };
  }, [track]);

  const retry = async () => {
    setIsRetrying(true);
    track('offline_gate_retry');
    try {
      const state = await refreshReachability();
      setIsOffline(isCutOff(state));
      if (!isCutOff(state)) track('offline_gate_resolved');
    } catch {
      // The sheet stays, and so does its button.
    }
    setIsRetrying(false);
  };

  return { isOffline, isRetrying, retry };
}
