import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import { type HostInstance, Keyboard, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { useStableHandler } from '@/hooks/useStableHandler';

import { keyboardOverlap } from './keyboardOverlap';

/** Scrolls the field that has the focus out from under keyboard and footer. */
export function useFieldAboveKeyboard(footerHeight: number) {
  const scroller = useRef<BottomSheetScrollViewMethods>(null);
  const field = useRef<HostInstance>(null);
  const offset = useRef(0);

  const reveal = useStableHandler((keyboardTop: number) =>
    field.current?.measureInWindow((_left, top, _width, height) => {
      const overlap = keyboardOverlap({ top, height }, keyboardTop, footerHeight);
      if (overlap > 0) scroller.current?.scrollTo({ y: offset.current + overlap, animated: true });
    }),
  );
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', (event) =>
      reveal(event.endCoordinates.screenY),
    );
    return () => subscription.remove();
  }, [reveal]);

  const onInputFocus = useStableHandler((input: HostInstance | null) => {
    field.current = input;
    const keyboard = Keyboard.isVisible() && Keyboard.metrics();
    if (keyboard) reveal(keyboard.screenY);
  });
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    offset.current = nativeEvent.contentOffset.y;
  }

  return { scroller, onScroll, onInputFocus };
}
