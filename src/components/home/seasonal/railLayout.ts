/** Before the rail's scale. */
export const SEASONAL_CARD_CONSTANTS = {
  CARD_HORIZONTAL_GAP: 12,
  CARD_WIDTH: 300,
  CARD_HEIGHT: 390,
  CONTENT_HORIZONTAL_PADDING: 16,
  CARD_BORDER_RADIUS: 16,
  SKELETON_COUNT: 4,
} as const;

export const toRailScale = (length: number | string | undefined): number => Math.round(Number(length) * 0.85);

export const RAIL_CARD_WIDTH = toRailScale(SEASONAL_CARD_CONSTANTS.CARD_WIDTH);
export const RAIL_CARD_HEIGHT = toRailScale(380);
export const RAIL_BOTTOM_INSET = 20;

export const RAIL_CARD_FRAME = {
  borderRadius: 20,
  borderCurve: 'continuous',
  boxShadow: '0px 4px 10px rgba(17, 24, 39, 0.14)',
} as const;
