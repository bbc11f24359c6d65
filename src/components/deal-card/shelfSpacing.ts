export const PRODUCT_CARD_SHELF_ITEM_GAP = 14;
export const PRODUCT_CARD_SHELF_CARD_TOP_INSET = 8;
export const PRODUCT_CARD_SHELF_CARD_BOTTOM_INSET = 20;
export const PRODUCT_CARD_SHELF_SEPARATOR_STYLE = { width: PRODUCT_CARD_SHELF_ITEM_GAP };

export type ProductCardShelfMode = 'default' | 'tight';

/** The insets leave room for the cards' shadows. */
function spacing(belowCard: number, belowContent: number) {
  const paddingTop = PRODUCT_CARD_SHELF_CARD_TOP_INSET;
  return {
    itemInset: { paddingTop, paddingBottom: belowCard },
    contentContainerStyle: { paddingLeft: 16, paddingRight: 32, paddingBottom: belowContent },
    skeletonItemInset: { paddingTop, paddingBottom: belowCard + belowContent },
  };
}

const ROOMY = spacing(PRODUCT_CARD_SHELF_CARD_BOTTOM_INSET, 8);
const TIGHT = spacing(4, 4);

export const PRODUCT_CARD_SHELF_ITEM_INSET = ROOMY.itemInset;
export const PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE = ROOMY.contentContainerStyle;
export const PRODUCT_CARD_SHELF_SKELETON_ITEM_INSET = ROOMY.skeletonItemInset;

export const getProductCardShelfSpacing = (mode?: ProductCardShelfMode) => (mode === 'tight' ? TIGHT : ROOMY);

export function getProductCardShelfHeight(cardHeight: number, mode?: ProductCardShelfMode): number {
  const { paddingTop, paddingBottom } = getProductCardShelfSpacing(mode).skeletonItemInset;
  return cardHeight + paddingTop + paddingBottom;
}
