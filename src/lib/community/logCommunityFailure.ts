import { LOG_CONTEXTS, LOG_TAGS, logger } from '@/lib/logger';
import { classifyDealError } from '@korvanta/api';

/** Writes "Community vote failed: …" for "vote". */
export function logCommunityFailure(action: string, error: unknown, context: 'API' | 'UI' = 'API'): void {
  logger.error(
    { context: LOG_CONTEXTS[context], tags: [LOG_TAGS.ERROR] },
    `Community ${action} failed: ${classifyDealError(error).message}`,
  );
}
