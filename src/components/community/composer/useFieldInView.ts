/*
 * Scrolls a sheet so that the focused field stays above keyboard and footer, and so that an opened
 * section starts at the top. Focus, growing text and a changed keyboard or window height all lead
 * to reveal, which measures the field remembered on focus. The caller must attach the refs and
 * onScroll as well: scroll targets are counted from the last offset reported there.
 */
import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  type FocusEvent,
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
  type View,
} from 'react-native';

import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';

const KEYBOARD_SETTLE_MS = 300;
const CLEARANCE = 12;

/** Scrolls the field that is written in clear of keyboard and footer, also as it grows, and to what has opened. */
export function useFieldInView(footerHeight: number) {
  const scroller = useRef<BottomSheetScrollViewMethods>(null);
  const frame = useRef<View>(null);
  const field = useRef<HostInstance>(null);
  const offset = useRef(0);
  const keyboard = useKeyboardHeight();
  const window = useWindowDimensions();

  // Scrolls only as far as needed. With a window of 800, a keyboard of 300 and a footer of 100,
  // the limit is 400; a field at 350 that is 48 high is covered by 350 + 48 + 12 - 400 = 10, so
  // the content moves by 10.
  function reveal() {
    field.current?.measureInWindow((_x, top, _width, height) => {
      const bottom = window.height - keyboard - footerHeight;
      const covered = top + height + CLEARANCE - bottom;
      if (covered > 0) scroller.current?.scrollTo({ y: offset.current + covered, animated: true });
    });
  }

  // Both positions are measured in the window, so the frame's top is taken off: a section at 500,
  // a frame at 60 and an offset of 200 give 640.
  function showFromTop(section: View | null) {
    frame.current?.measureInWindow((_x, frameTop) =>
      section?.measureInWindow((_left, top) =>
        scroller.current?.scrollTo({ y: offset.current + top - frameTop, animated: true }),
      ),
    );
  }

  const revealLater = useEffectEvent(reveal);
  // A browser tells of no keyboard: its window becomes lower.
  useEffect(() => {
    // Each change starts the wait anew, so the field is measured once the heights have stopped
    // changing.
    const timer = setTimeout(() => revealLater(), KEYBOARD_SETTLE_MS);
    return () => clearTimeout(timer);
  }, [keyboard, window.height]);

  const revealSoon = () => requestAnimationFrame(reveal);
  return {
    scroller,
    frame,
    /** For each field that is to stay in view. */
    fieldProps: {
      onContentSizeChange: revealSoon,
      onFocus(event: FocusEvent) {
        field.current = event.currentTarget as HostInstance;
        revealSoon();
      },
      onBlur(event: FocusEvent) {
        // The next field's focus may arrive before this blur, and clearing without the check would
        // forget that new field.
        if (field.current === event.currentTarget) field.current = null;
      },
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onSectionOpened: (section: View | null) => requestAnimationFrame(() => showFromTop(section)),
  };
}
