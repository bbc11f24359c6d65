import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import {
  Dimensions,
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { useStableHandler } from '@/hooks/useStableHandler';

import { keyboardOverlap } from './keyboardOverlap';

/** Scrolls the field that has the focus out from under keyboard and footer. */
export function useFieldAboveKeyboard(footerHeight: number) {
  const scroller = useRef<BottomSheetScrollViewMethods>(null);
  const field = useRef<HostInstance>(null);
  const offset = useRef(0);
  const keyboard = useKeyboardHeight();

  const reveal = useStableHandler(() => {
    if (keyboard === 0) return;
    field.current?.measureInWindow((_left, top, _width, height) => {
      const keyboardTop = Dimensions.get('window').height - keyboard;
      const overlap = keyboardOverlap({ top, height }, keyboardTop, footerHeight);
      if (overlap > 0) scroller.current?.scrollTo({ y: offset.current + overlap, animated: true });
    });
  });
  useEffect(reveal, [keyboard, reveal]);

  const onInputFocus = useStableHandler((input: HostInstance | null) => {
    field.current = input;
    reveal();
  });
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    offset.current = nativeEvent.contentOffset.y;
  }

  return { scroller, onScroll, onInputFocus };
}
