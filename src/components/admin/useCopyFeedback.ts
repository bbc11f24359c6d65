import { useCallback, useEffect, useState } from 'react';

import { copyToClipboard } from '@/lib/platform/clipboard';

/** Copies a text and tells for a moment what was copied. `copy` rejects when the clipboard refuses. */
export function useCopyFeedback(durationMs = 1200) {
  // A new object with each copy, so that copying the same thing again starts the time anew.
  const [copied, setCopied] = useState<{ id: string } | null>(null);

  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(null), durationMs);
    return () => clearTimeout(timer);
  }, [copied, durationMs]);

  const copy = useCallback(async (text: string, id = 'default') => {
    await copyToClipboard(text);
    setCopied({ id });
  }, []);

  return { copiedId: copied?.id ?? null, copy };
}
