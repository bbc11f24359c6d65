import { Dimensions } from 'react-native';

export const CARD_HEIGHTS = {
  DEFAULT: 330,
  LARGE: 370,
  DEFAULT_MOBILE: 320,
  LARGE_MOBILE: 320,
  CAROUSEL_DEFAULT: 357,
  CAROUSEL_FEATURED: 372,
} as const;

/** The picture's share of the card's height. */
export const IMAGE_HEIGHT_RATIOS = { DEFAULT: 0.5, LARGE: 0.55, FEATURED: 0.45 } as const;

/** Of a promo banner: width over height. */
export const ASPECT_RATIOS = { PROMO_BANNER: 61 / 13 } as const;

export const CARD_VARIANTS = { DEFAULT: 'default', LARGE: 'large' } as const;
type CardVariant = (typeof CARD_VARIANTS)[keyof typeof CARD_VARIANTS];

export type CardWidths = Record<'DEFAULT' | 'CAROUSEL' | 'FEATURED' | 'LARGE', number>;

const FIRST_WINDOW_WIDTH = Dimensions.get('window').width || 375;
const OUTER_MARGINS = 40;
const GAP = 8;
const WIDEST = 290;

function cardsAcross(windowWidth: number): number {
  if (windowWidth < 400) return 1.7;
  if (windowWidth < 768) return 2;
  if (windowWidth < 1024) return 3;
  return windowWidth < 1536 ? 4 : 5;
}

export function getCardWidths(windowWidth = FIRST_WINDOW_WIDTH): CardWidths {
  const width = Number.isFinite(windowWidth) && windowWidth > 0 ? windowWidth : FIRST_WINDOW_WIDTH;
  const across = cardsAcross(width);
  const base = Math.max(0, (width - (across - 1) * GAP - OUTER_MARGINS) / across);
  return {
    DEFAULT: Math.min(base, WIDEST),
    CAROUSEL: Math.min(Math.max(base * 1.18, base + 28), WIDEST),
    FEATURED: Math.min(Math.round(width * 0.56), width >= 768 ? 320 : 420),
    LARGE: Math.min(Math.round(width * 0.6), 420),
  };
}

/** The heights are the same in every window. The parameter only mirrors that of `getCardWidths`. */
export const getCardHeights = (_windowWidth?: number) => ({
  DEFAULT: CARD_HEIGHTS.DEFAULT,
  LARGE: CARD_HEIGHTS.LARGE,
});

/** As `customWidth`: the card fills what it stands in. */
const FILL_WIDTH = -1;

export interface CardSizeProps {
  variant?: CardVariant;
  customWidth?: number;
  customHeight?: number;
  imageHeightRatio?: number;
  /** Whatever the width; outside promo mode it also makes the card taller. */
  compactMode?: boolean;
  /** Promo mode: the code's button takes the place of the badges. */
  showPromoCodeText?: boolean;
}

const COMPACT_EXTRA_HEIGHT = 32;

/** A card's size; no width for one that fills its place. The picture gains nothing from a compact card's extra height. */
export function dealCardDimensions(card: CardSizeProps, windowWidth: number) {
  const size = card.variant === 'large' ? 'LARGE' : 'DEFAULT';
  const ownHeight = card.customHeight ?? CARD_HEIGHTS[size];
  const height = ownHeight + (card.compactMode && !card.showPromoCodeText ? COMPACT_EXTRA_HEIGHT : 0);
  return {
    width: card.customWidth === FILL_WIDTH ? undefined : card.customWidth || getCardWidths(windowWidth)[size],
    height,
    imageHeight: ownHeight * (card.imageHeightRatio ?? IMAGE_HEIGHT_RATIOS[size]),
  };
}

export const isCompactWidth = (width: number | undefined): boolean => width !== undefined && width < 220;

/** Too narrow for a pill beside the shop's name. */
export const isNarrowWidth = (width: number | undefined): boolean => width !== undefined && width < 200;
