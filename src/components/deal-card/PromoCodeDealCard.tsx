import type { PromoCodeReveal } from './card/dealCardProps';
import { ProductCard, type ProductCardProps } from './ProductCard';

export type PromoCodeDealCardProps = Omit<ProductCardProps, 'preset' | 'promoCodeReveal'> & PromoCodeReveal;

/** A card of a promo shelf; `usePromoCodeRevealController` says which one shows its code. */
export function PromoCodeDealCard({ revealed, onReveal, ...card }: PromoCodeDealCardProps) {
  return <ProductCard {...card} preset="promo-carousel" promoCodeReveal={{ revealed, onReveal }} />;
}
