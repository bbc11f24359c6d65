import type { ApiRequestOptions } from '../types';

/** Nothing of the shopper's is read from or written to the fallback backend. */
export const READ: ApiRequestOptions = { skipFallback: true };
/** Sent once, so that nothing is written twice. */
export const WRITE: ApiRequestOptions = { skipFallback: true, retries: 1 };
/** A text passes a check before it is stored, which takes a while. */
export const WRITE_TEXT: ApiRequestOptions = { ...WRITE, timeout: 15_000 };
