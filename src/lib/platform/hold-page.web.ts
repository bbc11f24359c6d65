import type * as Service from './hold-page';

type Step = Event & { navigationType?: string; userInitiated?: boolean };

/** The browser allows this once after each press on the page, so nobody is trapped. */
export const holdPage: typeof Service.holdPage = () => {
  const { navigation } = window as { navigation?: EventTarget };
  const hold = (step: Step) => {
    if (step.navigationType === 'traverse' && step.userInitiated) step.preventDefault();
  };
  // Ahead of the listeners that close an overlay, and this hold with it.
  navigation?.addEventListener('navigate', hold, { capture: true });
  return () => navigation?.removeEventListener('navigate', hold, { capture: true });
};
