import { useEffect } from 'react';

import { isSecondHalf } from '@/lib/navigation/doublePress';

import type { isRefused as NativeIsRefused, PressFilter as Native } from './PressFilter';

/** In a browser a refused press reaches no control. */
export const isRefused: typeof NativeIsRefused = () => false;

let isVoid = false;

function filter(event: MouseEvent) {
  // A press by key has no position, so it always passes.
  if (event.detail === 0) return;
  if (event.type === 'mousedown') {
    const isSecond = isSecondHalf({ x: event.clientX, y: event.clientY, at: event.timeStamp });
    // The browser itself counts the presses of a mouse, but not those of a finger.
    isVoid = isSecond && (event.detail > 1 || matchMedia('(pointer: coarse)').matches);
  }
  if (!isVoid) return;
  // Without this, the press would still select a word or focus a field.
  event.preventDefault();
  if (event.type === 'click') event.stopPropagation();
}

export const PressFilter: typeof Native = ({ children }) => {
  useEffect(() => {
    const types = ['mousedown', 'click'] as const;
    types.forEach((type) => document.addEventListener(type, filter, true));
    return () => types.forEach((type) => document.removeEventListener(type, filter, true));
  }, []);
  return <>{children}</>;
};
