import { type RefObject, useEffect, useRef, useState } from 'react';

import { browseScrollPositions, createBrowseScrollRestoration } from '@/lib/navigation/browseScroll';
import { onScrollIntent, type Scrollable } from '@/lib/platform/onScrollIntent';

interface BrowsedList extends Scrollable {
  scrollToOffset(move: { offset: number; animated: boolean }): void;
}

interface Options {
  listRef: RefObject<BrowsedList | null>;
  /** Of what the list shows. Under a new key it neither returns nor saves until the shopper moves it. */
  positionKey: string;
  contentLength: number;
  /** False while the list loads. */
  ready: boolean;
  hasMore: boolean;
}

/** A list that is opened again comes back to where it was left, for as long as the app runs. */
export function useBrowseScrollRestoration({ listRef, positionKey, contentLength, ready, hasMore }: Options) {
  const [controller] = useState(() => createBrowseScrollRestoration(positionKey, browseScrollPositions));
  const shownKey = useRef(positionKey);

  useEffect(() => {
    if (shownKey.current === positionKey) return;
    shownKey.current = positionKey;
    controller.cancelRestore();
    controller.setKey(positionKey);
  }, [controller, positionKey]);

  useEffect(() => {
    if (!ready) return;
    const { scrollToOffset: offset } = controller.handleContentReady({ contentLength, hasMore });
    if (offset === undefined) return;
    const frame = requestAnimationFrame(() => listRef.current?.scrollToOffset({ offset, animated: false }));
    return () => cancelAnimationFrame(frame);
  }, [controller, listRef, ready, contentLength, hasMore]);

  useEffect(
    () => onScrollIntent(() => listRef.current, controller.handleScrollBeginDrag),
    [controller, listRef],
  );

  return {
    onScroll: (event: { nativeEvent: { contentOffset: { y: number } } }) =>
      controller.handleScroll(event.nativeEvent.contentOffset.y),
    onScrollBeginDrag: controller.handleScrollBeginDrag,
    isRestorePending: controller.isRestorePending,
  };
}
