import type { LayoutRectangle } from 'react-native';

import { COMMUNITY_REACTIONS } from '@/lib/community/reactions';

export const SLOT_SIZE = 52;
export const BUBBLE_PADDING = 8;
export const BUBBLE_HEIGHT = 68;
export const BUBBLE_WIDTH = SLOT_SIZE * COMMUNITY_REACTIONS.length + 2 * BUBBLE_PADDING;

const MARGIN = 12;
const GAP = 10;
/** Below a long comment the bubble would be far from the finger. */
const MOST_OF_COMMENT = 64;

/** Above the comment where there is room, else below its first lines; without a comment, in the middle. */
export function placeReactionPicker(
  anchor: LayoutRectangle | null,
  window: { width: number; height: number },
  safeTop: number,
): { left: number; top: number } {
  if (!anchor) return { left: (window.width - BUBBLE_WIDTH) / 2, top: window.height / 2 - BUBBLE_HEIGHT };
  const left = Math.min(Math.max(anchor.x + MARGIN, MARGIN), window.width - BUBBLE_WIDTH - MARGIN);
  const above = anchor.y - BUBBLE_HEIGHT - GAP;
  if (above > safeTop + MARGIN) return { left, top: above };
  // A comment that begins above the window must not take the bubble out of sight.
  const below = anchor.y + Math.min(anchor.height, MOST_OF_COMMENT) + GAP;
  return { left, top: Math.max(below, safeTop + MARGIN) };
}
