import { useEffect } from 'react';

import { DOUBLE_PRESS_MS, isSecondHalf } from '@/lib/navigation/doublePress';

import type { isRefused as NativeIsRefused, PressFilter as Native } from './PressFilter';

let cover: HTMLElement | undefined;
let uncovering: ReturnType<typeof setTimeout>;

/** Lies over everything, so that a browser test waits like a person. */
export function refuseForAMoment(): void {
  cover ??= document.createElement('div');
  cover.style.cssText = 'position: fixed; inset: 0; z-index: 2147483647';
  // The focus stays in the dialog.
  cover.onmousedown = (event) => event.preventDefault();
  document.body.append(cover);
  clearTimeout(uncovering);
  uncovering = setTimeout(() => cover?.remove(), DOUBLE_PRESS_MS);
}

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
