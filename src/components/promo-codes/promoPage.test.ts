import type { Collection } from '@korvanta/api';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { sortPromoCollections } from './promoPage';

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
