import type { Collection } from '@korvanta/api';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import { prepareDealInteractionEvent } from '@korvanta/utils/deals/dealInteraction';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { featuredDealClick, sortPromoCollections } from './promoPage';

test.each([
  ['US', 'promo_codes_new'],
  ['CA', 'ca_promo_codes_new'],
] as const)(
  'in %s the best codes stand apart, and each category goes by the name that tells where it leads',
  (market, unknown) => {
    const descriptor = getMarketplaceCapabilities(market);
    const collections = [
      'promo_codes_fitness',
      'top50_promo_codes',
      'promo_codes_sports',
      'promo_codes_new',
    ].map((slug) => ({ slug: descriptor.board_prefix + slug }) as Collection);
    const { featured, categories } = sortPromoCollections(collections, descriptor);
    expect(featured).toBe(collections[1]);
    expect(categories.map(({ slug }) => slug)).toEqual(['promo_codes_fitness', unknown]);
  },
);

test('a press on a featured deal enters the history', () => {
  const deal = { asin: 'B01', deal_hash: 'h1', new_price: 5 } as ProductDeal;
  const { interaction } = prepareDealInteractionEvent('clicked_deal_card', featuredDealClick(deal, 'top50'));
  expect(interaction).toMatchObject({ deal_hash: 'h1', asin: 'B01', source: 'promo_codes_page' });
});
