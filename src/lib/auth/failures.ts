import { isAuthError } from '@supabase/supabase-js';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

export const logAuthError = (message: string, ...details: unknown[]): void =>
  logger.error({ context: LOG_CONTEXTS.AUTH }, message, ...details);

/** What a failure says of itself; the backend's replies carry a message without being errors. */
export function failureMessage(failure: unknown): string | undefined {
  const message = (failure as { message?: unknown } | null | undefined)?.message;
  return typeof message === 'string' && message ? message : undefined;
}

/** Whether the sign-in service is out of reach or broken, which says nothing about what it was asked. */
export const isServiceFailure = (failure: unknown): boolean =>
  isAuthError(failure) && !(failure.status && failure.status < 500);

/** What an alert says: an error's own words, but not those of a service that has failed. */
export const shownFailure = (failure: unknown, fallback: string): string =>
  (failure instanceof Error && !isServiceFailure(failure) && failure.message) || fallback;
