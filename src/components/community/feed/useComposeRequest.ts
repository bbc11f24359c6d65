import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { composePath } from '@/lib/community/composePath';
import { usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';

interface Options {
  productKey: string | undefined;
  openComposer: (productKey: string) => void;
  requireSignIn: () => void;
  /** The request has been used or given up. */
  onHandled?: () => void;
}

/** Opens the composer for a product that came with the address. A guest is asked to sign in, once. */
export function useComposeRequest({ productKey, openComposer, requireSignIn, onHandled }: Options): void {
  const isFocused = useIsFocused();
  const isSignedIn = useAuth().user !== null;
  const waiting = useRef<{ key: string; hasLeft: boolean } | null>(null);

  const examine = useEffectEvent(() => {
    const pending = usePendingAuthTargetStore.getState();
    if (!productKey) {
      waiting.current = null;
    } else if (!isFocused) {
      if (waiting.current) waiting.current.hasLeft = true;
    } else if (isSignedIn) {
      waiting.current = null;
      onHandled?.();
      openComposer(productKey);
    } else if (waiting.current?.key !== productKey) {
      waiting.current = { key: productKey, hasLeft: false };
      pending.setPendingAuthTarget(composePath(productKey));
      requireSignIn();
    } else if (waiting.current.hasLeft) {
      if (pending.target === composePath(productKey)) pending.clearPendingAuthTarget();
      waiting.current = null;
      onHandled?.();
    }
  });

  useEffect(() => examine(), [productKey, isFocused, isSignedIn]);
}
