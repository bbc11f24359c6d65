import type * as Service from './holdPage';

type Step = Event & { navigationType?: string; userInitiated?: boolean };

let overlays: Service.Overlay[] = [];

/** The browser lets a page stay once after each press on it, so nobody is trapped. */
function hold(step: Step) {
  const last = overlays.at(-1);
  if (!last || step.navigationType !== 'traverse' || !step.userInitiated || !step.cancelable) return;
  step.preventDefault();
  last.onBack();
}

export const holdPage: typeof Service.holdPage = (overlay) => {
  overlays = [...overlays, overlay];
  // However often it is added, it listens once.
  (window as { navigation?: EventTarget }).navigation?.addEventListener('navigate', hold);
  return () => {
    overlays = overlays.filter((other) => other !== overlay);
  };
};

/**
 * Firefox and older Safaris go back without asking: overlays then go with their page. The address is there before the
 * app. It only follows the app's own moves, after which an overlay may be meant to stay.
 */
export const notePage: typeof Service.notePage = (path) => {
  if (overlays.length === 0 || readable(window.location.pathname) !== path) return;
  for (const { onPageLeft } of [...overlays].reverse()) onPageLeft();
};

function readable(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
