import { useEffect, useState, type ComponentType } from 'react';

import { logger } from '@/lib/logger';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { afterInteractions } from '@/lib/platform/afterInteractions';

/**
 * A component whose code loads and which mounts once the first screen stands: what nobody sees yet must not delay
 * what everybody waits for.
 */
export function later(load: () => Promise<ComponentType>): ComponentType {
  return function Later() {
    const [Component, setComponent] = useState<ComponentType>();
    useEffect(() => {
      let isMounted = true;
      const mount = () =>
        load().then(
          (loaded) => isMounted && setComponent(() => loaded),
          (error) => logger.error('A part of the app did not load:', error),
        );
      NavigationState.runWhenReady(() => afterInteractions(mount));
      return () => {
        isMounted = false;
      };
    }, []);
    return Component ? <Component /> : null;
  };
}
