import type { LayoutRectangle } from 'react-native';

import { clamp } from '@korvanta/utils/clamp';

const MARGIN = 12;
const GAP = 8;
const TOP_CLEARANCE = 60;
export const ARROW_SIZE = 8;

/** Over its anchor where there is room, else under it; always within the window, its arrow on the anchor. */
export function tooltipPlace(
  anchor: LayoutRectangle,
  bubble: { width: number; height: number },
  windowWidth: number,
) {
  const centre = anchor.x + anchor.width / 2;
  const left = clamp(centre - bubble.width / 2, MARGIN, windowWidth - bubble.width - MARGIN);
  const topAbove = anchor.y - GAP - bubble.height;
  const isAbove = topAbove > TOP_CLEARANCE;
  return {
    left,
    top: isAbove ? topAbove : anchor.y + anchor.height + GAP,
    isAbove,
    arrowLeft: clamp(centre - left - ARROW_SIZE / 2, MARGIN, bubble.width - MARGIN - ARROW_SIZE),
  };
}
