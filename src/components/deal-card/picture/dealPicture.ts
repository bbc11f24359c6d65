import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';

/** The deal's picture at the size of the view that shows it; empty for a deal without one. */
export function dealPictureAddress(
  deal: ProductDeal,
  layoutWidth: number,
  dpr: number,
  context: string,
): string {
  return resolveCarouselImageUrl(deal.image || deal.image_ids?.[0], { layoutWidth, dpr, context });
}
