function createCall() {
  const listeners = new Set<() => void>();
  return {
    ask: (): void => [...listeners].forEach((close) => close()),
    listen(close: () => void): () => void {
      listeners.add(close);
      return () => void listeners.delete(close);
    },
  };
}

/** Sheets and dialogs stand above all screens. They close before something from outside the app opens one. */
export const { ask: askOverlaysToGiveWay, listen: onGiveWay } = createCall();

/** So do modal pages: on iOS the sheets of a screen that is opened from one would lie unseen behind it. */
export const { ask: askModalPagesToGiveWay, listen: onModalPagesGiveWay } = createCall();
