// What the family offers. A screen that needs little of it starts sooner by importing the file itself.
export { calculateMaxBadgesForWidth } from './badges/badgeSizes';
export { CandidateSourceBadge } from './CandidateSourceBadge';
export { CARD_HEIGHTS, getCardWidths, IMAGE_HEIGHT_RATIOS } from './cardSizes';
export { CommissionBadge } from './CommissionBadge';
export { DealCard, type DealCardProps } from './DealCard';
export { DealCardSkeleton } from './DealCardSkeleton';
export { DealTypeLabel } from './DealTypeLabel';
export { PercentageBadge } from './PercentageBadge';
export { ProductCard, type ProductCardProps } from './ProductCard';
export {
  getProductCardPresetLayout,
  getProductCardPresetProps,
  getProductCardPresetWidth,
  type ProductCardPreset,
} from './productCardPresets';
export { PROMO_CODE_REVEAL_DURATION_MS } from './promo-code/promoCode';
export { SimilarDealCard } from './SimilarDealCard';
