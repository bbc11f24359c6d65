import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { cardFunnel, cardRouteParams, rowFunnel, rowRouteParams, surroundingDealsOf } from './dealPress';
import { isSameRow } from '../row/rowProps';

const deal = { id: 'B1', asin: 'B1', deal_hash: 'small' } as ProductDeal;
const variant = { ...deal, deal_hash: 'large' };
const list = { deal, allDealsRef: { current: [deal] } };
const explore = { source: 'explore', deals: [deal], query: '', filterCount: 0, exploreVariant: 'lgbm' };

test.each([
  [{ funnelSource: 'explore' }, explore, explore],
  [{ funnelSource: 'explore', disableFunnel: true }, explore, null],
  [{ funnelSource: 'collection' }, null, { source: 'collection', deals: [deal], continuation: null }],
  [{}, null, null],
] as const)('the funnel of card and row with %j', (given, card, row) => {
  expect([cardFunnel({ ...list, ...given }), rowFunnel({ ...list, ...given })]).toEqual([card, row]);
});

test.each([
  [{ platform: 'amazon' }, { asin: 'B1' }, { asin: 'B1', dealHash: 'small' }],
  [{ platform: 'Walmart' }, { asin: 'B1' }, { asin: 'B1', dealHash: 'small', platform: 'Walmart' }],
  [{ asin: '' }, { asin: '_', dealHash: 'small' }, { asin: '_', dealHash: 'small' }],
])('the address of card and row with %j', (fields, card, row) => {
  const press = { deal: { ...deal, ...fields }, collectionSlug: '' };
  const from = ['home'];
  expect([cardRouteParams(press, from), rowRouteParams(press, from)]).toEqual([
    { ...card, from },
    { ...row, from },
  ]);
});

test('neighbours are told apart by their hashes, where the list asks for them', () => {
  const allDealsRef = { current: [variant, { ...deal, id: 'B2', deal_hash: '' }, deal] };
  expect(surroundingDealsOf(deal, { allDealsRef, trackSurroundingDeals: true })).toEqual({
    surr_samples_before: ['large'],
    surr_samples_after: [],
  });
  expect(surroundingDealsOf(deal, { allDealsRef })).toBeUndefined();
  expect(surroundingDealsOf(variant, { ...list, trackSurroundingDeals: true })).toBeUndefined();
});

test('a row stays for an equal deal, but not for another variant under the same id, or from another list', () => {
  const served = (slate_id: string) => ({ deal: { ...deal, ranking_signals: { slate_id } } });
  expect(isSameRow({ deal }, { deal: { ...deal } })).toBe(true);
  expect(isSameRow({ deal }, { deal: variant })).toBe(false);
  expect(isSameRow(served('slate-1'), served('slate-1'))).toBe(true);
  expect(isSameRow(served('slate-1'), served('slate-2'))).toBe(false);
});
