import { isOutcomeOpen } from '@/lib/lostAnswers';

const unanswered = new Set<string>();

/**
 * Sends a member's text, which `what` tells from all others. When its last sending got no answer, `findStored` looks
 * for it first, so that trying again does not publish it twice.
 */
export async function sendOnce<Answer>(
  what: readonly unknown[],
  send: () => Promise<Answer>,
  findStored: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const key = JSON.stringify(what);
  const stored = unanswered.has(key) ? await findStored() : undefined;
  unanswered.delete(key);
  try {
    return stored ?? (await send());
  } catch (failure) {
    if (isOutcomeOpen(failure)) unanswered.add(key);
    throw failure;
  }
}
