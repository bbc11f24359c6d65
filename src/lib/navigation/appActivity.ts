export type AppActivityEvent =
  { type: 'foreground' } | { type: 'background' } | { type: 'network'; isOnline: boolean };

const DEBOUNCE_MS = 300;

/**
 * Makes one calm stream of what happens to the app: a brief trip to the background or a short loss of the
 * connection does not show, and coming back online is told at once.
 */
export function createAppActivityStream(deliver: (event: AppActivityEvent) => void, initialState: string) {
  let appState = initialState;
  let isOnline: boolean | undefined;
  let toldAtOnceAt = 0;
  let pending: ReturnType<typeof setTimeout> | undefined;

  const isJustTold = () => {
    const elapsed = Date.now() - toldAtOnceAt;
    return elapsed >= 0 && elapsed < DEBOUNCE_MS;
  };
  const tellAtOnce = (event: AppActivityEvent) => {
    clearTimeout(pending);
    toldAtOnceAt = Date.now();
    deliver(event);
  };
  const tellCalmly = (event: AppActivityEvent) => {
    if (isJustTold()) return;
    clearTimeout(pending);
    pending = setTimeout(() => {
      if (!isJustTold()) deliver(event);
    }, DEBOUNCE_MS);
  };
  const isAway = (state: string) => /inactive|background/.test(state);

  return {
    appStateChanged(next: string) {
      if (isAway(appState) && next === 'active') tellCalmly({ type: 'foreground' });
      else if (appState === 'active' && isAway(next)) tellCalmly({ type: 'background' });
      appState = next;
    },
    /** The first word about the network only tells where things stand. */
    networkRead(online: boolean) {
      isOnline = online;
    },
    networkChanged(online: boolean) {
      if (isOnline !== undefined && isOnline !== online) {
        (online ? tellAtOnce : tellCalmly)({ type: 'network', isOnline: online });
      }
      isOnline = online;
    },
    stop() {
      clearTimeout(pending);
    },
  };
}
