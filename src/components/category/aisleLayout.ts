import { GAMIFIED_CTA_LIP } from '@/components/design-system/raisedButtonTokens';

export const CATEGORY_AISLE_GAP = 12;
export const AISLE_LABEL_GAP = 8;
/** Under a narrower one, the usual letters would break a long word. */
export const NARROW_TILE = 85;

const LARGEST_CARD = 104;
const LABEL_HEIGHT = 40;

/** The width at which three and a half cards fill the window: the half one says that more follow. */
export const getAisleSlotWidth = (windowWidth: number): number => Math.max(0, (windowWidth - 32 - 30) / 3.5);

export function getCategoryAisleLayout(windowWidth: number, fontScale = 1) {
  const cardWidth = Math.min(LARGEST_CARD, Math.floor(getAisleSlotWidth(windowWidth)));
  const labelHeight = Math.ceil(LABEL_HEIGHT * (Number.isFinite(fontScale) && fontScale > 0 ? fontScale : 1));
  return { cardWidth, cardHeight: cardWidth + GAMIFIED_CTA_LIP + AISLE_LABEL_GAP + labelHeight, labelHeight };
}
