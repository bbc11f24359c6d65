import { TABLET_BREAKPOINT } from '@/components/design-system/useIsTablet';

import {
  getProductCardPresetLayout,
  getProductCardPresetWidth,
  type ProductCardPreset,
} from './productCardPresets';
import {
  getProductCardShelfHeight,
  getProductCardShelfSpacing,
  type ProductCardShelfMode,
} from './shelfSpacing';

/** The measures of a row of cards, without its title. */
export function getShelfGeometry(
  preset: ProductCardPreset,
  windowWidth: number,
  mode?: ProductCardShelfMode,
) {
  const cardWidth = getProductCardPresetWidth(preset, windowWidth);
  const layout = getProductCardPresetLayout(preset, windowWidth >= TABLET_BREAKPOINT, cardWidth);
  return {
    cardWidth,
    layout,
    height: getProductCardShelfHeight(layout.height, mode),
    spacing: getProductCardShelfSpacing(mode),
  };
}

export type ShelfGeometry = ReturnType<typeof getShelfGeometry>;
