import { setTimeout as pause } from 'node:timers/promises';

const TIME_LIMIT_MS = 30_000;

/** Tries the assertions again until they hold: for what the backend hears a moment after the page has changed. */
export async function eventually(assertions: () => Promise<void>): Promise<void> {
  const deadline = Date.now() + TIME_LIMIT_MS;
  for (;;) {
    try {
      return await assertions();
    } catch (error) {
      if (Date.now() > deadline) throw error;
      await pause(150);
    }
  }
}
