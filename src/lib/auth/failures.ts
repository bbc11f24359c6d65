import { isAuthError } from '@supabase/supabase-js';

import { createNamespaceTranslator } from '@/lib/locale';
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

/** The text for an alert: the error's own message, or `fallback` if the service itself has failed. */
export const shownFailure = (failure: unknown, fallback: string): string =>
  (failure instanceof Error && !isServiceFailure(failure) && failure.message) || fallback;

/** What the sign-in service says, in English alone, and the texts that say it in the shopper's language. */
const KNOWN_REFUSALS = new Map([
  ['Invalid login credentials', 'wrongCredentials'],
  ['Email not confirmed', 'emailNotConfirmed'],
  ['User already registered', 'accountExists'],
  ['Unable to validate email address: invalid format', 'invalidEmail'],
  ['Password should be at least 6 characters.', 'passwordTooShort'],
  ['New password should be different from the old password.', 'samePassword'],
]);

/** Refusals that are not known stay in the service's own words, as does any other text. */
export function refusalInWords(message: string): string {
  const key = KNOWN_REFUSALS.get(message);
  return key ? createNamespaceTranslator('components.auth.refusals')(key) : message;
}
