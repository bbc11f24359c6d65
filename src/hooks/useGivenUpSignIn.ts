import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';

import { useAuth } from './useAuth';

/** A guest who comes back to this screen without signing in has given up what they were to sign in for. */
export function useGivenUpSignIn(isFor: (target: string | null) => boolean): void {
  const isFocused = useIsFocused();
  const isSignedIn = useAuth().user !== null;
  const forget = useEffectEvent(() => {
    const { target, clearPendingAuthTarget } = usePendingAuthTargetStore.getState();
    if (isFor(target)) clearPendingAuthTarget();
  });
  useEffect(() => {
    if (isFocused && !isSignedIn) forget();
  }, [isFocused, isSignedIn]);
}
