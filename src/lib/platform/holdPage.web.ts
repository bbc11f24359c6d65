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

let shown = { path: '', query: '' };

/**
 * Firefox and older Safaris go back without asking: overlays then go with their page. The address is there before the
 * app. It only follows the app's own moves, after which an overlay may be meant to stay.
 */
export const notePage: typeof Service.notePage = (address) => {
  const { pathname, search } = window.location;
  const [path = '', parameters = ''] = address.replace(/#.*/, '').split('?');
  const query = readableQuery(parameters);
  const before = shown;
  shown = { path, query };
  if (readable(pathname) !== path) return;
  // Two searches differ in nothing but their parameters.
  if (path === before.path && (query === before.query || query !== readableQuery(search.slice(1)))) return;
  for (const { onPageLeft } of [...overlays].reverse()) onPageLeft();
};

/** The router encodes parameters in another way than the address, and still names those that it has removed. */
function readableQuery(query: string) {
  const parameters = query.replaceAll('+', ' ').split('&').map(readable);
  return parameters.filter((parameter) => !parameter.endsWith('=undefined')).join('&');
}

function readable(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
