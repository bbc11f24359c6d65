import { type PropsWithChildren, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { shouldActivateAndroidPullGesture, shouldFailAndroidPullGesture } from './pullLogic';
import type { PullDrag } from './usePull';

/**
 * The browser's own pointer events are enough for a pull, so the first screen needs no gesture library. A
 * browser would take the drag for itself and press whatever lies under the mouse at its end; here it does neither.
 */
export function PullSurface({ drag, children }: PropsWithChildren<{ drag: PullDrag }>) {
  const surface = useRef<View>(null);
  const getDrag = useEffectEvent(() => drag);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement | null;
    if (!element) return;
    let start: { x: number; y: number } | null = null;
    let pulled = false;

    const begin = (event: PointerEvent) => {
      const { isEnabled, scrollY, cancel } = getDrag();
      // A second finger ends the pull.
      if (start && pulled) cancel();
      pulled = false;
      const canPull = event.isPrimary && event.button === 0 && isEnabled && scrollY.get() <= 0;
      start = canPull ? { x: event.clientX, y: event.clientY } : null;
    };
    const move = (event: PointerEvent) => {
      if (!start) return;
      const [x, y] = [event.clientX - start.x, event.clientY - start.y];
      if (pulled) return getDrag().move(y);
      if (shouldFailAndroidPullGesture(0, x, y)) start = null;
      else pulled = shouldActivateAndroidPullGesture(0, y);
    };
    const end = (event: PointerEvent) => {
      if (start && pulled) {
        if (event.type === 'pointerup') getDrag().release(event.clientY - start.y);
        else getDrag().cancel();
      }
      start = null;
    };
    const keepTouch = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch || event.touches.length > 1 || !event.cancelable) return;
      const [x, y] = [touch.clientX - start.x, touch.clientY - start.y];
      if (pulled || (y > 0 && y >= Math.abs(x))) event.preventDefault();
    };
    const swallowPress = (event: MouseEvent) => {
      if (!pulled) return;
      pulled = false;
      event.preventDefault();
      event.stopPropagation();
    };

    const listening = new AbortController();
    const early = { capture: true, signal: listening.signal };
    element.addEventListener('pointerdown', begin, early);
    window.addEventListener('pointermove', move, early);
    window.addEventListener('pointerup', end, early);
    window.addEventListener('pointercancel', end, early);
    element.addEventListener('touchmove', keepTouch, { ...early, passive: false });
    element.addEventListener('click', swallowPress, early);
    element.addEventListener('dragstart', (event) => event.preventDefault(), early);
    element.addEventListener('selectstart', (event) => start && event.preventDefault(), early);
    return () => listening.abort();
  }, []);

  return (
    <View ref={surface} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
