import type * as Service from './hold-page';

type Step = Event & { navigationType?: string; userInitiated?: boolean };

/**
 * Not "popstate": that also follows the app's own way back, after which a sheet may be meant to stay. The browser lets
 * a page stay once after each press on it, so nobody is trapped.
 */
export const holdPage: typeof Service.holdPage = (closeOverlay) => {
  const { navigation } = window as { navigation?: EventTarget };
  const hold = (step: Step) => {
    if (step.navigationType !== 'traverse' || !step.userInitiated) return;
    step.preventDefault();
    closeOverlay();
  };
  navigation?.addEventListener('navigate', hold);
  return () => navigation?.removeEventListener('navigate', hold);
};
