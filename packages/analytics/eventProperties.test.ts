import {
  getDealAsin,
  getDealCurrency,
  getDealPrice,
  getDealTitle,
  getStringProp,
  toPostHogProps,
} from './eventProperties';

test('product analytics gets nothing that it could not take', () => {
  const given = {
    text: '',
    none: null,
    unset: undefined,
    callable: () => 1,
    list: [1, undefined, { inner: undefined, kept: 0 }],
    date: new Date(),
  };
  expect(toPostHogProps(given)).toEqual({ text: '', none: null, list: [1, { kept: 0 }], date: {} });
  expect('unset' in toPostHogProps(given)).toBe(false);
  expect(toPostHogProps(undefined)).toBeUndefined();

  const price = { value: 9 };
  const circular: Record<string, unknown> = { price, prices: [price] };
  Object.assign(circular, { self: circular, parent: circular, inner: { circular } });
  expect(toPostHogProps(circular)).toEqual({ price, prices: [price], inner: {} });
});

test.each([
  [getDealAsin, { deal: { asin: 'B01' }, deal_id: 'B02' }, 'B01'],
  [getDealAsin, { deal: ['B01'], deal_id: 7 }, '7'],
  [getDealAsin, { deal: { asin: '' }, deal_id: 'B02' }, undefined],
  [getDealTitle, { deal: { title: 'Kettle' } }, 'Kettle'],
  [getDealPrice, { deal: { new_price: null, discounted_price: 9.5 }, price: 1 }, 9.5],
  [getDealPrice, { deal: { new_price: '9.50', price: 12 } }, undefined],
  [getDealPrice, { price: 0 }, 0],
  [getDealCurrency, { deal: { currency: '' }, currency: 'EUR' }, 'USD'],
  [getDealCurrency, { currency: 'EUR' }, 'EUR'],
])('%p of %j', (read, properties, value) => expect(read(properties)).toBe(value));

test('a property that is 0 or empty says nothing', () => {
  expect(['count', 'query', 'missing'].map((name) => getStringProp({ count: 0, query: '' }, name))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
