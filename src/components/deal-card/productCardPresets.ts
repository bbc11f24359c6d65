import { TABLET_BREAKPOINT } from '@/components/design-system/useIsTablet';

import type { DealCardProps } from './card/dealCardProps';
import { CARD_HEIGHTS, type CardWidths, getCardWidths, IMAGE_HEIGHT_RATIOS } from './cardSizes';

export interface ProductCardPresetLayout {
  height: number;
  imageHeightRatio: number;
  width: Lowercase<keyof CardWidths>;
}

interface Preset {
  props: Partial<DealCardProps>;
  layout: ProductCardPresetLayout;
  /** Room for the texts, added below the picture. */
  textRoom: number;
}

const { DEFAULT: HALF, FEATURED: LESS_THAN_HALF } = IMAGE_HEIGHT_RATIOS;
const GRID = { height: CARD_HEIGHTS.DEFAULT, imageHeightRatio: HALF, width: 'default' } as const;
const CAROUSEL = {
  height: CARD_HEIGHTS.CAROUSEL_DEFAULT,
  imageHeightRatio: LESS_THAN_HALF,
  width: 'carousel',
} as const;
const FEATURED = {
  height: CARD_HEIGHTS.CAROUSEL_FEATURED,
  imageHeightRatio: LESS_THAN_HALF,
  width: 'featured',
} as const;
const ONE_BADGE = { badgeSurface: 'card-without-overflow' } as const;

const preset = (layout: Preset['layout'], textRoom: number, props?: Preset['props']): Preset => ({
  layout,
  textRoom,
  props: { variant: 'default', ...props },
});

const PRESETS = {
  grid: preset(GRID, 32),
  'saved-grid': preset({ ...GRID, height: GRID.height + 32 }, 32, ONE_BADGE),
  'saved-carousel': preset(CAROUSEL, 32, ONE_BADGE),
  carousel: preset(CAROUSEL, 32),
  'home-carousel': preset(FEATURED, 24, { showCouponBadge: true }),
  'promo-carousel': preset(FEATURED, 32, { showPromoCodeText: true }),
  'ranked-carousel': preset(FEATURED, 12, {
    showRank: true,
    contentLayout: 'stacked',
    showCouponBadge: true,
  }),
  'countdown-carousel': preset(FEATURED, 24, { showCountdown: true, showCouponBadge: true }),
  similar: preset({ ...CAROUSEL, imageHeightRatio: HALF }, 32, {
    ...ONE_BADGE,
    percentageBadgeMode: 'float-on-top-left',
    compactMode: true,
    hideLikeButton: true,
  }),
};

export type ProductCardPreset = keyof typeof PRESETS;
export const PRODUCT_CARD_PRESETS = Object.keys(PRESETS) as ProductCardPreset[];

export const TABLET_PROMO_CARD_HEIGHT_INSET = 8;
const PHONE_WIDTH = 390;
const LARGEST_PICTURE_SCALE = 1.6;

export const getProductCardPresetProps = (name: ProductCardPreset) => PRESETS[name].props;

export function getProductCardPresetWidth(name: ProductCardPreset, windowWidth: number): number {
  return getCardWidths(windowWidth)[PRESETS[name].layout.width.toUpperCase() as keyof CardWidths];
}

/** On a tablet the picture grows with the slot that the card fills, where that is given. */
export function getProductCardPresetLayout(
  name: ProductCardPreset,
  isTablet = false,
  slotWidth?: number,
): ProductCardPresetLayout {
  const { layout, textRoom } = PRESETS[name];
  let picture = layout.height * layout.imageHeightRatio;
  let height = layout.height + textRoom;
  if (isTablet && name === 'promo-carousel') height += TABLET_PROMO_CARD_HEIGHT_INSET;

  const scale = isTablet && slotWidth ? slotWidth / getProductCardPresetWidth(name, PHONE_WIDTH) : 1;
  if (scale > 1) {
    const scaled = picture * Math.min(scale, LARGEST_PICTURE_SCALE);
    height = Math.round(height - picture + scaled);
    picture = scaled;
  }
  return { height, imageHeightRatio: picture / height, width: layout.width };
}

export function getResponsivePromoCardGeometry(windowWidth: number) {
  const width = getProductCardPresetWidth('promo-carousel', windowWidth);
  return {
    width,
    layout: getProductCardPresetLayout('promo-carousel', windowWidth >= TABLET_BREAKPOINT, width),
  };
}
