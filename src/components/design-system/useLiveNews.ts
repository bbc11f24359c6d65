import { useEffect } from 'react';

import { announceLive } from '@/lib/platform/keyboard-and-reader/announceLive';

/** Announces the texts of a live region when they change. Only iOS needs that: it has no live regions. */
export function useLiveNews(...texts: (string | false)[]): void {
  const news = texts.filter(Boolean).join('. ');
  useEffect(() => {
    if (news) announceLive(news);
  }, [news]);
}
