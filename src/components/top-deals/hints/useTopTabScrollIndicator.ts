import { useState } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_UI } from '@korvanta/constants';

const KEY = STORAGE_KEYS_UI.SCROLL_INDICATOR_DISMISSED;

function rememberDismissal() {
  try {
    mmkv.set(KEY, 'true');
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.CACHE }, 'The swipe hint will show again:', error);
  }
}

/** The hint for new shoppers shows until it is tapped, but never on a visit that a link has led to a deal or the wheel. */
export function useTopTabScrollIndicator(cameByLink: boolean) {
  const [showScrollIndicator, setShows] = useState(() => !mmkv.getString(KEY));
  if (cameByLink && showScrollIndicator) setShows(false);

  function hideScrollIndicator() {
    rememberDismissal();
    setShows(false);
  }
  return { showScrollIndicator, hideScrollIndicator };
}
