import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { createAppActivityStream, type AppActivityEvent } from '@/lib/navigation/appActivity';
import { fetchReachability, subscribeReachability } from '@/lib/platform/reachability';

/** Calls the newest callback when the app comes back, goes away, or loses or regains the network. */
export function useAppActivity(callback?: (event: AppActivityEvent) => void): void {
  const deliver = useEffectEvent((event: AppActivityEvent) => callback?.(event));

  useEffect(() => {
    let isMounted = true;
    const stream = createAppActivityStream((event) => deliver(event), AppState.currentState);
    const appState = AppState.addEventListener('change', stream.appStateChanged);
    const stopReachability = subscribeReachability(({ isConnected }) => stream.networkChanged(!!isConnected));
    fetchReachability().then(
      ({ isConnected }) => isMounted && stream.networkRead(!!isConnected),
      () => {},
    );
    return () => {
      isMounted = false;
      stream.stop();
      appState.remove();
      stopReachability();
    };
  }, []);
}
