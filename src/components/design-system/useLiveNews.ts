import { useEffect } from 'react';

import { announceLive } from '@/lib/platform/keyboard-and-reader/announceLive';

/** For a live region that has come to say this. iOS knows no such regions, and hears it from here. */
export function useLiveNews(...texts: (string | false)[]): void {
  const news = texts.filter(Boolean).join('. ');
  useEffect(() => {
    if (news) announceLive(news);
  }, [news]);
}
