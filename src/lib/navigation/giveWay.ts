const listeners = new Set<() => void>();

/** Sheets and dialogs stand above all screens. They close before something from outside the app opens one. */
export function askOverlaysToGiveWay(): void {
  [...listeners].forEach((close) => close());
}

export function onGiveWay(close: () => void): () => void {
  listeners.add(close);
  return () => void listeners.delete(close);
}
