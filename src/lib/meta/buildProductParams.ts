import type { MetaParameters } from '@/lib/platform/metaEvents';
import { filledParameters, getItemPrice, type ProductData } from '@korvanta/analytics/productData';

/** A product in the words of Meta's events. */
export function buildProductParams(product: ProductData): MetaParameters {
  const itemPrice = getItemPrice(product);
  const content = { id: product.id, quantity: 1, ...(itemPrice && { item_price: itemPrice }) };
  return {
    fb_content_type: 'product',
    fb_content_id: product.id,
    fb_currency: product.currency || 'USD',
    fb_content: JSON.stringify([content]),
    ...filledParameters({
      _valueToSum: itemPrice,
      fb_product_title: product.title,
      fb_product_group_id: product.parentId,
      fb_deal_hash: product.dealHash,
      fb_product_category: product.category,
      fb_merchant_id: product.merchantId,
      fb_merchant_name: product.merchantName,
      fb_retail_price: product.retailPrice,
      fb_discount_percentage: product.discountPercentage,
      fb_rating: product.rating,
      fb_ratings_count: product.ratingsCount,
    }),
  };
}
