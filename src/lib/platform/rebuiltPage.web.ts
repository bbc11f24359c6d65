import { changePlace } from '@/lib/navigation/doublePress';

import { openedAddress } from './addressBar.web';
import type * as Service from './rebuiltPage';

function isRebuilt(): boolean {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return start?.type === 'reload' || start?.type === 'back_forward';
}

export const isRebuiltHere: typeof Service.isRebuiltHere = () =>
  isRebuilt() && window.location.href === openedAddress;

/** Older browsers tell nothing of the pages before. */
export const hasForgottenPage: typeof Service.hasForgottenPage = () =>
  isRebuilt() && !!(window as { navigation?: { canGoBack: boolean } }).navigation?.canGoBack;

export const goToForgottenPage: typeof Service.goToForgottenPage = () => {
  // The browser takes a moment, in which the second half of a double press would lead one page further.
  changePlace();
  window.history.back();
};
