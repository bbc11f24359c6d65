import { afterInteractions } from '@/lib/platform/afterInteractions';

/** The press moves on first; what goes along with it, such as its analytics, follows once the screen stands. */
export function navigateBeforeDeferredWork(navigate: () => void, deferred: () => void): void {
  navigate();
  afterInteractions(deferred);
}
