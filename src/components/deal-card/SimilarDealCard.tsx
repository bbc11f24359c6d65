import { ProductCard, type ProductCardProps } from './ProductCard';

interface SimilarDealCardProps extends Pick<
  ProductCardProps,
  'deal' | 'onPress' | 'LikeButton' | 'seasonalBadges' | 'debugIndex'
> {
  analyticsSource?: string;
  analyticsSourcePathBreakdown?: string[];
  customWidth?: number;
}

/** A card in a list of similar deals. */
export function SimilarDealCard({
  analyticsSource = 'similar_items',
  analyticsSourcePathBreakdown,
  customWidth = 280,
  ...card
}: SimilarDealCardProps) {
  return (
    <ProductCard
      {...card}
      preset="similar"
      width={customWidth}
      getAnalyticsSource={() => analyticsSource}
      getAnalyticsSourcePathBreakdown={() => analyticsSourcePathBreakdown ?? []}
    />
  );
}
