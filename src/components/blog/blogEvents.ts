import type { BlogAuthor, BlogPost } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const postProperties = (post: BlogPost) => ({ blog_post_id: post.id, blog_post_slug: post.slug });

export const titledPostProperties = (post: BlogPost) => ({
  ...postProperties(post),
  blog_post_title: post.title,
});

export const authorProperties = (author: BlogAuthor) => ({
  blog_author_id: author.id,
  blog_author_slug: author.slug,
  blog_author_name: author.name,
});

export function dwellProperties(since: number) {
  const elapsed = Date.now() - since;
  return { dwell_time_ms: elapsed, dwell_time_seconds: Math.round(elapsed / 1000) };
}

export const dealProperties = (deal: ProductDeal) => ({
  asin: deal.asin,
  deal_hash: deal.deal_hash,
  master_asin: deal.parent_asin || '',
  title: deal.title,
  price: deal.new_price,
  retail_price: deal.retail_price,
  currency: deal.currency || 'USD',
  marketplace_id: deal.marketplace_id,
  category: deal.category,
  merchant_id: deal.merchant_id,
  merchant_name: deal.merchant_name,
  percentage: deal.percentage,
  rating: deal.rating,
  ratings_count: deal.ratings_count,
});
