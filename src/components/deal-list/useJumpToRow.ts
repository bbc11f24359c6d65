import type { FlashListRef } from '@shopify/flash-list';
import type { RefObject } from 'react';

import { useScrollToTopOnReset } from './useScrollToTopOnReset';

/**
 * Returns a function that scrolls a row to the top of the list: at once, and again when the reload that has just begun
 * has ended. Waiting for that end alone would leave the shorter list at its bottom, asking for more.
 */
export function useJumpToRow<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  index: number,
  isReloading: boolean,
): () => void {
  const jump = () =>
    list.current?.scrollToOffset({
      offset: list.current.getLayout(index)?.y ?? 0,
      animated: false,
      skipFirstItemOffset: false,
    });
  const markPendingScrollReset = useScrollToTopOnReset(isReloading, jump);

  return () => {
    markPendingScrollReset();
    jump();
  };
}
