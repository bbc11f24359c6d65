import type { TikTokParameters } from '@/lib/platform/tiktokEvents';
import { filledParameters, getItemPrice, type ProductData } from '@korvanta/analytics/productData';

/** A product in the words of TikTok's events. */
export function buildProductParams(product: ProductData): TikTokParameters {
  const itemPrice = getItemPrice(product);
  return {
    CONTENT_TYPE: 'product',
    CURRENCY: product.currency || 'USD',
    ...filledParameters({ VALUE: itemPrice, DESCRIPTION: product.title }),
    CONTENTS: [
      {
        CONTENT_ID: product.id,
        QUANTITY: 1,
        ...filledParameters({
          CONTENT_NAME: product.title,
          PRICE: itemPrice,
          CONTENT_CATEGORY: product.category,
          BRAND: product.merchantName,
          product_group_id: product.parentId,
          deal_hash: product.dealHash,
          retail_price: product.retailPrice,
          merchant_id: product.merchantId,
          discount_percentage: product.discountPercentage,
          rating: product.rating,
          ratings_count: product.ratingsCount,
        }),
      },
    ],
  };
}
