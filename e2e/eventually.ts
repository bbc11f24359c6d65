import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';

const TIME_LIMIT_MS = 40_000;
const PAUSE_MS = 100;

/** Tries the assertions again until they hold: for what the backend hears a moment after the page has changed. */
export async function eventually<Result>(assertions: () => Promise<Result>): Promise<Result> {
  const deadline = Date.now() + TIME_LIMIT_MS;
  for (;;) {
    try {
      return await assertions();
    } catch (error) {
      if (Date.now() > deadline) throw error;
      await pause(PAUSE_MS);
    }
  }
}

/** Waits until something holds. Between two looks it takes the step that leads there, or else a pause. */
export async function until(
  isMet: () => boolean | Promise<boolean>,
  step: () => Promise<unknown> = () => pause(PAUSE_MS),
): Promise<void> {
  const deadline = Date.now() + TIME_LIMIT_MS;
  while (!(await isMet())) {
    assert.ok(Date.now() < deadline, `never came true: ${isMet}`);
    await step();
  }
}

/** A list, as soon as it has so many entries. */
export const atLeast = <Entry>(count: number, read: () => Promise<Entry[]>): Promise<Entry[]> =>
  eventually(async () => {
    const entries = await read();
    assert.ok(entries.length >= count, `only ${entries.length} of ${count} came of ${read}`);
    return entries;
  });
