const renewals: (() => void)[] = [];
let current: unknown;
let starts = 0;

/**
 * For a module that remembers something of one start of the app, or does something once for each: Android ends the
 * screens and keeps the process, and draws the app anew in it. Runs before anything of a later start is drawn.
 */
export const atNewStart = (renew: () => void): void => void renewals.push(renew);

/** A start is known by the root that the system gives it to draw in. */
export function tellNewStart(rootTag: unknown): void {
  if (rootTag === current) return;
  current = rootTag;
  starts += 1;
  renewals.forEach((renew) => renew());
}

/** Whether no start came before this one in the process. */
export const isFirstStart = (): boolean => starts < 2;
