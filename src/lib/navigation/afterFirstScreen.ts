import { afterInteractions } from '@/lib/platform/afterInteractions';

import { NavigationState } from './navigation-state';

/** Completes once the first screen stands and answers: what nobody sees yet waits for this before it loads. */
export const afterFirstScreen = (): Promise<void> =>
  new Promise((resolve) => NavigationState.runWhenReady(() => afterInteractions(resolve)));
