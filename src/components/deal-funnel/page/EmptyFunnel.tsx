import { useEffect, useEffectEvent, useRef } from 'react';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useHiddenStores } from '@/hooks/useHiddenStores';

import { FunnelNotice } from './FunnelNotice';

interface EmptyFunnelProps {
  onBack: () => void;
  onRetry: () => void;
}

/** A feed without slides. It tries again when the shopper changes the blocked stores. */
export function EmptyFunnel({ onBack, onRetry }: EmptyFunnelProps) {
  const blockedStores = useBlockedStores();
  const blockedBefore = useRef(blockedStores);
  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (blockedStores !== blockedBefore.current) retry();
    blockedBefore.current = blockedStores;
  }, [blockedStores]);
  return <FunnelNotice kind="empty" onBack={onBack} hiddenStores={useHiddenStores()} />;
}
