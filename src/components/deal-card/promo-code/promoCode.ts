import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const PROMO_CODE_REVEAL_DURATION_MS = 480;
export const PROMO_LIP = 4;

export const promoFaceHeight = (isTablet: boolean) => (isTablet ? 44 : 40);
export const promoButtonHeight = (isTablet: boolean) => promoFaceHeight(isTablet) + PROMO_LIP;

/** The code as it is typed in; empty for a deal without one. */
export const promoCodeOf = (deal: Pick<ProductDeal, 'codes' | 'promo_code'>): string =>
  (deal.codes?.find((code) => code.trim()) ?? deal.promo_code ?? '').trim().toUpperCase();

/** What peeks out beside the sticker. */
export const promoCodePeek = (code: string): string => code.slice(-3) || '•••';
