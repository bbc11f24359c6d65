import type { ProductDeal } from '@korvanta/utils';

import { collectionPage, flattenCollectionPages } from './sectionPages';

test('a shelf drops repeated products, but no deal for lacking an ASIN', () => {
  const deals = [
    ['A', 'a1'],
    ['A', 'a2'],
    ['', 'x'],
    ['', 'y'],
    ['', 'x'],
    ['', ''],
    ['', ''],
  ].map(([asin, deal_hash]) => ({ asin, deal_hash, id: '' }) as ProductDeal);
  const shown = flattenCollectionPages([collectionPage({ deals, has_next: false }, 1, 10)]);
  expect(shown.map(({ deal_hash }) => deal_hash)).toEqual(['a1', 'x', 'y', '', '']);
});
