import { AppState } from 'react-native';

import { fetchReachability, subscribeReachability } from '@/lib/platform/reachability';

import { createAppActivityStream, type AppActivityEvent } from './appActivity';

/** Tells when the app comes back, goes away, or loses or regains the network. Call the returned function to stop. */
export function followAppActivity(deliver: (event: AppActivityEvent) => void): () => void {
  let isFollowed = true;
  const stream = createAppActivityStream(deliver, AppState.currentState);
  const appState = AppState.addEventListener('change', stream.appStateChanged);
  const stopReachability = subscribeReachability(({ isConnected }) => stream.networkChanged(!!isConnected));
  fetchReachability().then(
    ({ isConnected }) => isFollowed && stream.networkRead(!!isConnected),
    () => {},
  );
  return () => {
    isFollowed = false;
    stream.stop();
    appState.remove();
    stopReachability();
  };
}
