import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { useCopyFeedback } from '../useCopyFeedback';

/** Copying for a press: where the clipboard refuses, the mark just does not come. */
export function useCopyMark(durationMs = 1500) {
  const { copiedId, copy } = useCopyFeedback(durationMs);
  return {
    copiedId,
    copied: copiedId !== null,
    copy: (text: string, id?: string) =>
      void copy(text, id).catch((error) => logger.warn({ context: LOG_CONTEXTS.UI }, 'Not copied:', error)),
  };
}

export type CopyMarks = ReturnType<typeof useCopyMark>;
