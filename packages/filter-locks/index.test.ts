import { defaultFilters } from '@korvanta/utils/deals/filterState';

import {
  type CollectionParameters,
  convertParamsToFilterOptions,
  filterLockConfigByCollectionFilters,
} from './index';

test.each<[CollectionParameters, string[]]>([
  [{ min_price: 10 }, []],
  [{ min_price: 20, max_price: 999 }, []],
  [{ max_price: 50, expired_at: 6 }, ['expiredAt', 'maxPrice']],
  [{ expired_at: 0, category: 'recommended', categories: ' |' }, []],
  [{ category: 'Tech' }, ['categories']],
  [{ categories: 'Tech| |Books' }, ['categories']],
  [{ has_promo_code: true }, ['specialOffers']],
  [{ has_promo_code: true, has_coupon: true }, []],
])('a collection of %j locks %j', (parameters, locks) => {
  expect(Object.keys(filterLockConfigByCollectionFilters(convertParamsToFilterOptions(parameters)))).toEqual(
    locks,
  );
});

test('the default filters lock nothing', () => {
  expect(filterLockConfigByCollectionFilters(defaultFilters)).toEqual({});
});
