import { createContext, type RefObject, useContext, useLayoutEffect } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** A list pins a row by drawing it a second time. Both copies show the pills where the shopper left them. */
export function createSharedRowOffset() {
  const rows = new Set<RefObject<ScrollView | null>>();
  let x = 0;
  const align = () => rows.forEach((row) => row.current?.scrollTo({ x, animated: false }));
  return {
    follow(event: NativeSyntheticEvent<NativeScrollEvent>) {
      x = event.nativeEvent.contentOffset.x;
    },
    align,
    join(row: RefObject<ScrollView | null>) {
      rows.add(row);
      align();
      return () => {
        rows.delete(row);
        align();
      };
    },
  };
}

export const SharedRowOffsetContext = createContext<ReturnType<typeof createSharedRowOffset> | null>(null);

/** The properties that let a row's scroller take part, where a list around it shares an offset. */
export function useSharedRowOffset(scroller: RefObject<ScrollView | null>, sharesOffset: boolean) {
  const listOffset = useContext(SharedRowOffsetContext);
  const offset = sharesOffset ? listOffset : null;
  useLayoutEffect(() => offset?.join(scroller), [offset, scroller]);
  return offset && { onScroll: offset.follow, onContentSizeChange: offset.align, scrollEventThrottle: 16 };
}
