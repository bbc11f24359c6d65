import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import type { View } from 'react-native';

import { shouldActivateAndroidPullGesture, shouldFailAndroidPullGesture } from './pullLogic';

/**
 * A browser takes a downward drag at the top of a list for itself, and presses whatever lies under the mouse
 * when a drag ends. On the surface that gets the returned reference a pull keeps its touches and ends in
 * no press.
 */
export function usePullSurface(canPull: () => boolean): RefObject<View | null> | undefined {
  const surface = useRef<View>(null);
  const isPullable = useEffectEvent(canPull);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement | null;
    if (!element) return;
    let start: { x: number; y: number } | null = null;
    let pulled = false;

    const begin = (event: PointerEvent) => {
      pulled = false;
      start = event.isPrimary && isPullable() ? { x: event.clientX, y: event.clientY } : null;
    };
    const move = (event: PointerEvent) => {
      if (!start || pulled || event.buttons === 0) return;
      const [x, y] = [event.clientX - start.x, event.clientY - start.y];
      if (shouldFailAndroidPullGesture(0, x, y)) start = null;
      else pulled = shouldActivateAndroidPullGesture(0, y);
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
    const keepPicture = (event: DragEvent) => event.preventDefault();

    element.addEventListener('pointerdown', begin, true);
    element.addEventListener('pointermove', move, true);
    element.addEventListener('touchmove', keepTouch, { passive: false });
    element.addEventListener('click', swallowPress, true);
    element.addEventListener('dragstart', keepPicture);
    return () => {
      element.removeEventListener('pointerdown', begin, true);
      element.removeEventListener('pointermove', move, true);
      element.removeEventListener('touchmove', keepTouch);
      element.removeEventListener('click', swallowPress, true);
      element.removeEventListener('dragstart', keepPicture);
    };
  }, []);

  return surface;
}
