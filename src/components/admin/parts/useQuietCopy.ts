import { useCopyFeedback } from '../useCopyFeedback';

/** The "Copied" mark where a refusal of the clipboard needs no words: the mark just stays away. */
export function useQuietCopy(durationMs = 1500) {
  const { copiedId, copy } = useCopyFeedback(durationMs);
  return {
    copiedId,
    copied: copiedId !== null,
    copy: (text: string, id?: string) => void copy(text, id).catch(() => {}),
  };
}
