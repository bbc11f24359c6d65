import { DealCard, type DealCardProps } from './DealCard';
import {
  getProductCardPresetLayout,
  getProductCardPresetProps,
  type ProductCardPreset,
  type ProductCardPresetLayout,
} from './productCardPresets';

export interface ProductCardProps extends Omit<
  DealCardProps,
  'customWidth' | 'customHeight' | 'imageHeightRatio'
> {
  preset: ProductCardPreset;
  /** -1 fills the place that the card stands in. */
  width?: number;
  isTablet?: boolean;
  /** In place of the preset's own, for a picture that grows with a tablet's slot. */
  layout?: ProductCardPresetLayout;
}

/** A deal's card in one of its named forms. The caller's properties win over the preset's. */
export function ProductCard({ preset, width, isTablet, layout, ...card }: ProductCardProps) {
  const { height, imageHeightRatio } = layout ?? getProductCardPresetLayout(preset, isTablet);
  return (
    <DealCard
      {...getProductCardPresetProps(preset)}
      {...card}
      customWidth={width}
      customHeight={height}
      imageHeightRatio={imageHeightRatio}
    />
  );
}
