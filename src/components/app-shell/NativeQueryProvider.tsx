import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { useEffect, type PropsWithChildren } from 'react';
import { AppState } from 'react-native';

import { subscribeReachability } from '@/lib/platform/reachability';
import { queryClient } from '@/lib/queryClient';

/** The app's one query cache, told whether the app is in front and whether there is a network. */
export function NativeQueryProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    focusManager.setFocused(AppState.currentState === 'active');
    const appState = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    const stopReachability = subscribeReachability(({ isConnected }) =>
      onlineManager.setOnline(isConnected !== false),
    );
    return () => {
      appState.remove();
      stopReachability();
    };
  }, []);
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
