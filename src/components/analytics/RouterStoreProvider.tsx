import { useGlobalSearchParams, usePathname, useSegments, useUnstableGlobalHref } from 'expo-router';
import { useLayoutEffect } from 'react';

import { notePage } from '@/lib/platform/holdPage';
import { mirrorRoute } from '@/stores/router-store';

/** Keeps `useRouterStore` equal to the router's state. Draws nothing. */
export function RouterStoreProvider() {
  const pathname = usePathname();
  const segments = useSegments();
  const params = useGlobalSearchParams();
  const address = useUnstableGlobalHref();

  useLayoutEffect(() => mirrorRoute(pathname, segments, params), [pathname, segments, params]);
  useLayoutEffect(() => notePage(address), [address]);
  return null;
}
