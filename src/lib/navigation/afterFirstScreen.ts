import { completesWithin } from '@/lib/completesWithin';
import { atNewStart } from '@/lib/newStart';
import { afterInteractions } from '@/lib/platform/afterInteractions';

import { NavigationState } from './navigation-state';

/**
 * The rest of the app does not wait longer for a first screen that fills slowly. On a poor line it would take what little
 * there is from just that screen.
 */
const LONGEST_FILLING_MS = 10_000;

const filling = new Set<Promise<unknown>>();
let isFirstScreenOver = false;
atNewStart(() => (isFirstScreenOver = false));

/** Completes once the first screen is drawn and answers: what it still lacks waits for this before it loads. */
export const afterFirstDraw = (): Promise<void> =>
  new Promise((resolve) => NavigationState.runWhenReady(() => afterInteractions(resolve)));

/**
 * For a screen that is still filling what the shopper sees of it. Completes with that work, or when it is overdue.
 * If it is the first screen, `afterFirstScreen` waits as long.
 */
export function fillFirstScreen(work: Promise<unknown>): Promise<unknown> {
  const filled = completesWithin(work, LONGEST_FILLING_MS).catch(() => {});
  filling.add(filled);
  return filled.then(() => filling.delete(filled));
}

/** Completes once the first screen stands with what belongs on it: what nobody sees yet waits for this. */
export async function afterFirstScreen(): Promise<void> {
  await afterFirstDraw();
  while (filling.size > 0 && !isFirstScreenOver) await Promise.all(filling).then(afterFirstDraw);
  isFirstScreenOver = true;
}
