import { decodeDealHash, decodeDealhashIfNeeded, encodeDealHash } from './dealHash';
import { getItemPlatformFromDealHash, getItemProductIdFromDealHash } from './itemPlatforms';

test.each(['walmart:5129387', 'B0CHX1W1XY-m_A1F83G8C2ARO7P', '50 % off: Füße ☕', ''])(
  '%p comes back from a link',
  (hash) => expect(decodeDealHash(encodeDealHash(hash))).toBe(hash),
);

test('Base64 is the standard one, with padding, and holds bytes that are no UTF-8', () => {
  expect(encodeDealHash('é?~')).toBe('w6k/fg==');
  expect(decodeDealHash('/+8=')).toBe('\xff\xef');
});

test.each(['walmart:123', 'YWJj ', 'YWI', 'YWI==', 'YW_j'])('%p is not Base64', (text) =>
  expect(() => decodeDealHash(text)).toThrow(),
);

test.each([
  ['a plain hash with a colon', 'walmart%3A512938', 'walmart:512938'],
  ['a Base64 hash', 'd2FsbWFydDo1', 'walmart:5'],
  ['a Base64 hash, escaped', 'd2FsbWFydDoxMg%3D%3D', 'walmart:12'],
  ['a length that Base64 never has', 'abcde', 'abcde'],
  ['padding that Base64 never has', 'a===', 'a==='],
  ['a broken escape', '100%', '100%'],
])('the hash in a link: %s', (_, value, hash) => expect(decodeDealhashIfNeeded(value)).toBe(hash));

test.each([
  ['WALMART: 512938 ', 'walmart', '512938'],
  ['walmart:', 'walmart', null],
  ['custom:77', null, null],
  ['B0CHX1W1XY', null, null],
  [null, null, null],
])('the item platform and product id of %p', (hash, platform, productId) => {
  expect(getItemPlatformFromDealHash(hash)).toBe(platform);
  expect(getItemProductIdFromDealHash(hash)).toBe(productId);
});
