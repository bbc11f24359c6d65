import type { Rectangle } from '@/lib/navigation/windowContentLayout';

/** In the window's coordinates. */
export type PopoverAnchor = Rectangle;

const MARGIN = 12;
const GAP = 10;
const CLEAR_OF_BARS = 56;
export const CARET_SIZE = 14;

/** Lines the popover up with the right edge of its button, above it unless the button stands high. */
export function placePopover(anchor: PopoverAnchor, windowWidth: number, windowHeight: number) {
  const right = Math.max(MARGIN, windowWidth - anchor.x - anchor.width);
  const isAbove = anchor.y > 0.4 * windowHeight;
  const top = anchor.y + anchor.height + GAP;
  const vertical = isAbove
    ? { bottom: windowHeight - anchor.y + GAP, maxHeight: anchor.y - GAP - CLEAR_OF_BARS }
    : { top, maxHeight: windowHeight - top - CLEAR_OF_BARS };
  return {
    isAbove,
    box: { right, width: Math.min(300, windowWidth - 2 * MARGIN), ...vertical },
    caretRight: windowWidth - right - anchor.x - anchor.width / 2 - CARET_SIZE / 2,
  };
}
