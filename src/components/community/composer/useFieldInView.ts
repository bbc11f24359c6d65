import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  Dimensions,
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type View,
} from 'react-native';

const KEYBOARD_SETTLE_MS = 300;
const CLEARANCE = 12;

/** Scrolls a growing field clear of keyboard and footer while it is written in, and to what has opened. */
export function useFieldInView(footerHeight: number) {
  const scroller = useRef<BottomSheetScrollViewMethods>(null);
  const frame = useRef<View>(null);
  const field = useRef<View>(null);
  const hasFocus = useRef(false);
  const offset = useRef(0);

  function reveal() {
    if (!hasFocus.current) return;
    field.current?.measureInWindow((_x, top, _width, height) => {
      const visibleBottom =
        Dimensions.get('window').height - (Keyboard.metrics?.()?.height ?? 0) - footerHeight - CLEARANCE;
      const covered = top + height - visibleBottom;
      if (covered > 0) scroller.current?.scrollTo({ y: offset.current + covered, animated: true });
    });
  }

  function showFromTop(section: View | null) {
    frame.current?.measureInWindow((_x, frameTop) =>
      section?.measureInWindow((_left, top) =>
        scroller.current?.scrollTo({ y: offset.current + top - frameTop, animated: true }),
      ),
    );
  }

  const revealLater = useEffectEvent(reveal);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      timer = setTimeout(() => revealLater(), KEYBOARD_SETTLE_MS);
    });
    return () => {
      listener.remove();
      clearTimeout(timer);
    };
  }, []);

  return {
    scroller,
    frame,
    field,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    setFocused: (isFocused: boolean) => {
      hasFocus.current = isFocused;
    },
    onGrow: () => requestAnimationFrame(reveal),
    onSectionOpened: (section: View | null) => requestAnimationFrame(() => showFromTop(section)),
  };
}
