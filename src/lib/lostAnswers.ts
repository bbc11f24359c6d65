import { statusCodeOf } from '@korvanta/api';

import { completesWithin } from './completesWithin';

/** The shopper has waited for the answer already. */
const LONGEST_LOOK_MS = 3000;

/** A table's code for a row that it holds already. */
const IS_THERE = '23505';

/** No answer at all, or a gateway's: the backend may have stored what was sent all the same, or long before. */
export function isOutcomeOpen(failure: unknown): boolean {
  const code = failure instanceof Error ? undefined : (failure as { code?: string } | null)?.code;
  const isRefusalOfTable = !!code && code !== IS_THERE;
  return !isRefusalOfTable && [undefined, 502, 504].includes(statusCodeOf(failure));
}

/** Sends a deletion. One whose answer was lost leaves nothing for the next to find, so that one is done, too. */
export async function sendDeletion(send: () => Promise<unknown>): Promise<void> {
  await send().catch((failure) => {
    if (statusCodeOf(failure) !== 404) throw failure;
  });
}

/** Sends a change. When its answer is lost, it fails only if `findStored` does not find the change made. */
export async function sendAndMakeSure<Answer>(
  send: () => Promise<Answer>,
  findStored: () => Promise<Answer | false>,
): Promise<Answer> {
  try {
    return await send();
  } catch (failure) {
    if (!isOutcomeOpen(failure)) throw failure;
    const look = findStored().catch(() => false as const);
    const stored = (await completesWithin(look, LONGEST_LOOK_MS)) && (await look);
    if (stored === false) throw failure;
    return stored;
  }
}
