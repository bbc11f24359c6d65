import { LOG_CONTEXTS, LOG_TAGS, logger } from '@/lib/logger';
import { FOR_ONE_VISIT } from '@/lib/queryClient';
import { classifyDealError, statusCodeOf } from '@korvanta/api';

export function logBlogFailure(what: string, error: unknown): void {
  const { type, message } = classifyDealError(error);
  logger.error({ context: LOG_CONTEXTS.API, tags: [LOG_TAGS.ERROR] }, `${what} [${type}]: ${message}`);
}

export function logOpeningFailure(what: string, error: unknown): void {
  logger.error(
    { context: LOG_CONTEXTS.UI, tags: [LOG_TAGS.ERROR] },
    `${what}: ${classifyDealError(error).message}`,
  );
}

/** For a request's `catch`: what is not there is an answer, anything else is logged and stays a failure. */
export const nullIfMissing = (what: string) => (error: unknown) => {
  if (statusCodeOf(error) === 404) return null;
  logBlogFailure(what, error);
  throw error;
};

export function blogFailureTitle(error: unknown, otherwise: string): string {
  const { type } = classifyDealError(error);
  return type === 'network'
    ? 'Unable to connect'
    : type === 'backend'
      ? 'Service temporarily unavailable'
      : otherwise;
}

/** Query options of a page that is loaded at every opening, stays as it is while open, and fails when offline. */
export const READ_ONCE = { ...FOR_ONE_VISIT, staleTime: Infinity } as const;
