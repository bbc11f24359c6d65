import { bodyWithArticleLink, findCommunityArticleLink, withoutArticleLink } from './articleLinks';
import { isProductTitle, truncateCommunityTitle } from './postText';
import { communityProductKey, extractCommunityProduct, resolveCommunityProduct } from './products';

test.each([
  ['b0xxxxxxxx', 'B0XXXXXXXX'],
  ['Walmart:123456789', 'walmart:123456789'],
  ['walmart:1234', null],
  ['amazon:123456789', null],
  ['https://korvanta.example/deal/123456789?platform=walmart', 'walmart:123456789'],
  ['https://korvanta.example/deal/123456789', null],
  ['https://ca.korvanta.example/dp/b0xxxxxxxx/', 'B0XXXXXXXX'],
  ['see https://www.walmart.com/ip/name/123456789?x=1 now', 'walmart:123456789'],
  ['https://notwalmart.com/ip/123456789', null],
  ['https://www.target.com/p/lamp/-/A-12345678', 'target:12345678'],
  ['https://www.amazon.com/dp/B0XXXXXXXX?th=1', 'B0XXXXXXXX'],
  ['https://link.korvanta.example/abc', null],
])('the product in %s is %s', (text, key) => {
  const product = extractCommunityProduct(text);
  expect(product && communityProductKey(product)).toBe(key);
});

test('only a short link is sent to the resolver', async () => {
  const resolve = jest.fn(async () => 'https://korvanta.example/dp/B0XXXXXXXX');
  expect(await resolveCommunityProduct('https://shop.example/a', resolve)).toBeNull();
  expect(await resolveCommunityProduct('go https://link.korvanta.example/a', resolve)).toMatchObject({
    id: 'B0XXXXXXXX',
  });
  expect(resolve.mock.calls).toEqual([['https://link.korvanta.example/a']]);
});

const x = (length: number) => 'x'.repeat(length);

test.each([
  ['one that fits', `${x(40)}  \n${x(49)}`, `${x(40)} ${x(49)}`],
  ['at the last separator', `${x(40)}, ${x(28)} - ${x(22)}`, `${x(40)}, ${x(28)}`],
  ['not at an early one', `${x(10)}, ${x(60)} ${x(30)}`, `${x(10)}, ${x(60)}…`],
  ['never within an emoji', `${x(88)}😀${x(9)}`, `${x(88)}…`],
])('a title is cut: %s', (_, title, cut) => expect(truncateCommunityTitle(title)).toBe(cut));

test.each([
  ['quiet head…', true],
  ['…', false],
  ['Headphones', false],
])('"%s" repeats its product: %s', (title, repeats) =>
  expect(isProductTitle(title, { title: 'Quiet Headphones', summarized_title: '' })).toBe(repeats),
);

test.each([
  ['Read korvanta.example/BLOG/Best%2DDeals.', 'Best-Deals'],
  ['https://other.example/blog/a https://korvanta.example/press/b?c=d', 'b'],
  ['https://korvanta.example/blog/authors', undefined],
  ['https://korvanta.example/blog/a/b', undefined],
  ['https://korvanta.example/blog/%E0', undefined],
])('the article in %s is %s', (text, slug) => expect(findCommunityArticleLink(text)?.slug).toBe(slug));

test("an article's link is added once, and leaves no gap behind", () => {
  const link = { slug: 'a', match: 'korvanta.example/blog/a' };
  const body = bodyWithArticleLink('Hello ', link);
  expect(body).toBe('Hello\n\nhttps://korvanta.example/blog/a');
  expect(bodyWithArticleLink(body, link)).toBe(body);
  expect(withoutArticleLink(`One\n\n${link.match} \n\nTwo`, link.match)).toBe('One\n\nTwo');
});
