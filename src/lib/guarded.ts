import { LOG_CONTEXTS, logger } from '@/lib/logger';

/** Runs `work`, which reports something and must not disturb the app: a failure becomes a warning. */
export function guarded<Result>(failure: string, work: () => Result): Result | undefined {
  try {
    return work();
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.API }, failure, error);
    return undefined;
  }
}
