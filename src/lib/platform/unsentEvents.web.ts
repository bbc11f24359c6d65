import type * as Service from './unsentEvents';

/** The page's end lets the client keep them for the next one, and an ad blocker would have everybody wait in vain. */
export const UNSENT_EVENTS_WAIT_MS: typeof Service.UNSENT_EVENTS_WAIT_MS = 0;
