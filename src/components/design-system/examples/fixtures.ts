import { Asset } from 'expo-asset';

import type { BlogPost, CommunityPost } from '@korvanta/api';
import { pageOrigin } from '@korvanta/constants/environment';
import type { ProductDeal, ProductEditorial } from '@korvanta/utils/deals/productDeal';

/* What the examples show without a network. Nobody changes these: a variant is a copy. */

const { uri } = Asset.fromModule(require('../../../../assets/images/design-system-headphones.png'));

/** A whole address, also in a browser: cards take anything less for the id of a retailer's picture. */
const sampleImage =
  (uri && pageOrigin ? new URL(uri, pageOrigin).href : uri) || 'asset://design-system-headphones.png';

export const amazonStoreFixture = {
  platform: 'amazon',
  is_custom: false,
  merchant_name: 'Amazon',
  merchant: 'Amazon',
  product_url: 'https://www.amazon.com',
} as const;

export const unknownStoreFixture = {
  platform: 'custom',
  is_custom: true,
  merchant_name: 'Long neighborhood retailer name',
  merchant: 'Long neighborhood retailer name',
  product_url: 'https://example.com',
} as const;

export const productFixture = {
  id: 'design-system-product',
  asin: 'DESIGN-SYSTEM-001',
  deal_hash: 'design-system-product',
  summarized_title: 'Wireless over-ear headphones',
  title: 'Wireless over-ear headphones with active noise cancellation',
  new_price: 24.99,
  list_price: 49.99,
  retail_price: 49.99,
  image: sampleImage,
  category: 'gallery',
  discounts: [],
  codes: [],
  coupon_value: '',
  percentage: 50,
  list_price_savings_percentage: 50,
  ...amazonStoreFixture,
  marketplace_id: 'US',
  currency: 'USD',
  quality_badges: [],
  is_clip_coupon: false,
  is_lightning: false,
  is_amazon_choice: false,
  is_bestseller: false,
  is_good_deal: false,
  is_manual: false,
  bitwise_type: 0,
} satisfies ProductDeal;

export const communityPostFixture: CommunityPost = {
  id: 'design-system-community-post',
  user_id: 'design-system-author',
  author_name: 'dealhunter',
  title: 'Is this the best price for noise-cancelling headphones?',
  body: 'I have been tracking this model and the current discount looks unusually strong.',
  category: 'tech',
  image_url: sampleImage,
  asin: productFixture.asin,
  vote_score: 128,
  comment_count: 24,
  my_vote: 1,
  created_at: '2026-08-12T10:00:00.000Z',
};

export const blogPostFixture: BlogPost = {
  id: 'design-system-blog-post',
  slug: 'best-headphone-deals',
  title: 'The best headphone deals worth buying this week',
  description: 'A practical guide to the strongest current audio discounts.',
  page_cover: sampleImage,
  publish_date: '2026-08-12',
  author: 'Korvanta Editors',
  tags: ['Buying Guide'],
  badge: 'Editor picks',
  deal_end_date: '2099-12-31',
};

export const productEditorialFixture: ProductEditorial = {
  author: 'Priya Shah',
  cover_image: sampleImage,
  id: '5b0e7c1a-93d4-4f62-8a17-c2e6d09b4f35',
  kind: 'human',
  slug: 'how-to-use-fire-tv-stick-for-gaming',
  summary:
    'You don’t need a console to play — a small streaming stick will do. Here’s how to pair a controller and which of the games are worth your next free hour.',
  title: 'This Low-Priced Streaming Stick Doubles as a Game Console for Your Den',
};
