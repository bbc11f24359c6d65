/** How long a new start of the app waits for its events to be sent: what is not by then may be lost. */
export const UNSENT_EVENTS_WAIT_MS: number = 3_000;
