import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

/**
 * Gives the function that puts a row at the top of the list, at once and again when the reload that has just
 * begun has ended. Waiting for that end alone would leave the shorter list at its bottom, asking for more.
 */
export function useJumpToRow<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  index: number,
  isReloading: boolean,
): () => void {
  const isPending = useRef(false);
  const jump = () =>
    list.current?.scrollToOffset({
      offset: list.current.getLayout(index)?.y ?? 0,
      animated: false,
      skipFirstItemOffset: false,
    });
  const jumpAgain = useEffectEvent(jump);

  useEffect(() => {
    if (isReloading || !isPending.current) return;
    isPending.current = false;
    const frame = requestAnimationFrame(() => jumpAgain());
    return () => cancelAnimationFrame(frame);
  }, [isReloading]);

  return () => {
    isPending.current = true;
    jump();
  };
}
