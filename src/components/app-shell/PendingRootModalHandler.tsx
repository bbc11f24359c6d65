import { useRootNavigationState, useRouter, type Href } from 'expo-router';
import { useEffect } from 'react';

import { consumePendingRootModal } from '@/lib/navigation/rootModals';

/** Opens the modal that a cold start has put off, over the base screen that is there by now. */
export function PendingRootModalHandler() {
  const router = useRouter();
  const stateKey = useRootNavigationState()?.key;

  useEffect(() => {
    if (!stateKey) return;
    const href = consumePendingRootModal();
    if (href) router.push(href as Href);
  }, [router, stateKey]);

  return null;
}
