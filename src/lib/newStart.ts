const renewals: (() => void)[] = [];
let current: unknown;
let starts = 0;

/**
 * For a module that remembers something of one start of the app, or does something once for each: Android ends the
 * screens and keeps the process, and draws the app anew in it. `renew` runs at each later start, before anything is
 * drawn.
 */
export const atNewStart = (renew: () => void): void => void renewals.push(renew);

/** To be told the root view's tag at each start: a new tag means a new start. */
export function tellNewStart(rootTag: unknown): void {
  if (rootTag === current) return;
  current = rootTag;
  starts += 1;
  renewals.forEach((renew) => renew());
}

/** Whether no start came before this one in the process. */
export const isFirstStart = (): boolean => starts < 2;
