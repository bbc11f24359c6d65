import type * as Service from './hold-page';

type Step = Event & { navigationType?: string; userInitiated?: boolean };

/** The browser lets a page stay once after each press on it, so nobody is trapped. */
export const holdPage: typeof Service.holdPage = (closeOverlay, onMove) => {
  const { navigation } = window as { navigation?: EventTarget };
  const hold = (step: Step) => {
    if (step.navigationType !== 'traverse' || !step.userInitiated || !step.cancelable) return;
    step.preventDefault();
    closeOverlay();
  };
  navigation?.addEventListener('navigate', hold);
  // Firefox and older Safaris go back without asking: the overlay then goes with its page. The address is there before
  // the app. It only follows the app's own moves, after which an overlay may be meant to stay.
  const stopFollowing = onMove((path) => {
    if (decodeURIComponent(window.location.pathname) === path) closeOverlay();
  });
  return () => {
    navigation?.removeEventListener('navigate', hold);
    stopFollowing();
  };
};
