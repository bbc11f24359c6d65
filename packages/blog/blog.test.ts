import { getAuthorSocialLinks, getBlogAuthorSlug } from './authors';
import { parseBlogContentWithProductWidgets, stripLockedLinks } from './bodyParsing';
import { notionReplayKeyFromUrl } from './bundleFetch';
import { getBlogCategoriesFromPosts, getBlogCategoryPresentation } from './categories';
import { formatBlogDateRange, formatDate, getBlogDateDisplay } from './dates';
import { fixMarkdown } from './fixMarkdown';
import { isExternalUrl, isStoreUrl } from './links';
import { linkBlogImages, notionImageToMarkdown } from './notionImages';
import { selectRelatedPosts } from './posts';
import { getBlogProductPricing } from './products';
import { buildBlogBodyUnits, splitMarkdownIntoChunks } from './renderUnits';

afterEach(() => jest.useRealTimers());

test.each([
  ['2025-01-09T23:59:59Z', '2025-01-05', '2025-01-09', 'live-until'],
  ['2025-01-10T00:00:00Z', '2025-01-05', '2025-01-09', 'expired'],
  ['2025-01-04T23:59:59Z', '2025-01-05T18:00', '2025-01-09', 'live-range'],
  ['2025-01-04T23:59:59Z', '2025-01-05', null, 'live-starting'],
  ['2025-01-05T00:00:00Z', '2025-01-05', null, 'posted'],
  ['2025-01-05T00:00:00Z', null, 'soon', 'live-until'],
])('at %s a deal from %s to %s is %s', (now, live, end, variant) => {
  jest.useFakeTimers({ now: new Date(now) });
  const post = { publish_date: '2025-01-01', deal_live_date: live, deal_end_date: end };
  expect(getBlogDateDisplay(post)?.variant).toBe(variant);
});

test('dates are written as the day that they name', () => {
  expect(formatDate('2025-01-05T23:00:00-08:00')).toBe('January 5, 2025');
  expect(formatBlogDateRange('2025-01-05', '2025-01-09')).toBe('Jan 5 - 9, 2025');
  expect(formatBlogDateRange('2024-12-28', '2025-01-03')).toBe('Dec 28, 2024 → Jan 3, 2025');
  expect(formatBlogDateRange('soon', '2025-01-03')).toBe('soon → 2025-01-03');
  expect(formatDate('2025-01-05', 'long', 'es')).toBe('5 de enero de 2025');
  expect(formatBlogDateRange('2025-01-05', '2025-01-09', 'long', 'de')).toBe('5. - 9. Januar 2025');
});

test.each([
  ['Buy:[](u) [it](u)now', 'Buy: [it](u) now'],
  ['[it](https://a.example)[ ](https://a.example)', '[it](https://a.example)'],
  ['  # One \n###### Six', '## One\n###### Six'],
  ['```\n  # code\n```\nhttp://www.korvanta.example', '```\n  # code\n```\nhttps://www.korvanta.example'],
])('repairs %j', (text, repaired) => expect(fixMarkdown(text)).toBe(repaired));

const LINK = '[mug](https://www.amazon.com/Mug/dp/b0abcdefgh?x=1)';

test.each([
  ['a bare token', 'A\n\n{{product=b0abcdefgh}}\n\nB', ['A', 'B0ABCDEFGH', 'B']],
  ['a token with spaces', '{{ product = Walmart : 987 }}', ['987']],
  ['bad tokens', '{{product=target:12345}}x{{product=amazon:12345}}', ['x']],
  ['an embed that became a link', '{{embed=[a](https://a.example)}}', ['https://a.example']],
  ['a linked heading', `## ${LINK}\n\nA\n\nB`, [`## ${LINK}\n\nA`, 'B0ABCDEFGH', 'B']],
  ['a loose list', `- ${LINK}\n\n- A\n\nB`, [`- ${LINK}\n\n- A`, 'B0ABCDEFGH', 'B']],
  ['a link beside its token', `${LINK}\n\nA{{product=B0ABCDEFGH}}`, [`${LINK}\n\nA`, 'B0ABCDEFGH']],
  ['a picture', `!${LINK}`, [`!${LINK}`]],
  [
    'a locked link',
    '{{lock= https://walmart.com/ip/x/12345 }}',
    ['[View Deal](https://walmart.com/ip/x/12345)', '12345'],
  ],
  ['nothing', '', ['']],
])('places cards for %s', (_, text, pieces) => {
  const units = parseBlogContentWithProductWidgets(stripLockedLinks(text), { linkedProducts: true });
  expect(
    units.map((unit) => ('content' in unit ? unit.content.trim() : 'url' in unit ? unit.url : unit.asin)),
  ).toEqual(pieces);
});

test('the recap takes the place of cards at the very end', () => {
  const units = parseBlogContentWithProductWidgets('{{product=B000000001}}A{{product=B000000001}}');
  const drawn = buildBlogBodyUnits(units);
  expect(drawn.map(({ key }) => key)).toEqual([
    'products-0',
    'markdown-1-0',
    'products-recap-heading',
    'products-recap',
  ]);
  expect(drawn.at(-1)).toMatchObject({ segments: { length: 1 } });
});

test.each([
  [1799, '## A', 2],
  [1798, '## A', 1],
  [1799, '```\n## A', 1],
])('after %i characters, %j makes %i pieces', (length, rest, pieces) =>
  expect(splitMarkdownIntoChunks(`${'x'.repeat(length)}\n${rest}`)).toHaveLength(pieces),
);

test('a picture is named by its file and leads to the Amazon link under it', () => {
  const picture = notionImageToMarkdown({
    type: 'image',
    image: { file: { url: 'https://a.example/p.jpg?x=1' } },
  });
  const blocks = [
    { type: 'image', parent: picture || '' },
    { parent: '[a](https://b.example) [b](https://amzn.to/x)' },
  ];
  expect(linkBlogImages(blocks)[0]?.parent).toBe(
    '[![p.jpg](https://a.example/p.jpg?x=1)](https://amzn.to/x)',
  );
});

test.each([
  [
    'https://h/notion/v1/blocks/AB-CD/children?page_size=100&start_cursor=x%20y',
    'blocks/abcd/children?cursor=x y',
  ],
  ['https://h/v1/pages/AB-CD', 'pages/abcd'],
  ['https://h/v1/users/ab', null],
])('%s is replayed as %s', (address, key) => expect(notionReplayKeyFromUrl(address)).toBe(key));

test.each([
  ['/collections/toys', false, false],
  ['https://ca.korvanta.example/a', false, false],
  ['https://www.amazon.de/a', true, true],
  ['https://news.example', true, false],
])('%s: outside %s, a store %s', (link, ...kinds) =>
  expect([isExternalUrl(link), isStoreUrl(link)]).toEqual(kinds),
);

test('categories come from the tags of the news, the built-in ones first', () => {
  const posts = [['best-buy', 'Food', 'food'], ['Food', 'Research'], ['Walmart']].map((tags) => ({ tags }));
  const categories = getBlogCategoriesFromPosts(posts);
  expect(
    categories.map((each) => [each.name, each.post_count, getBlogCategoryPresentation(each).letter]),
  ).toEqual([
    ['Walmart', 1, 'W'],
    ['Food', 1, undefined],
    ['Best Buy', 1, 'B'],
  ]);
});

test('related posts share the most tags', () => {
  const post = (slug: string, tags: string) => ({ id: slug, slug, title: slug, tags: [...tags] });
  const candidates = [post('own', 'xy'), post('a', 'xy'), post('b', 'y'), post('c', ''), post('d', 'yy')];
  expect(selectRelatedPosts(post('own', 'xy'), candidates).map(({ slug }) => slug)).toEqual([...'adbc']);
});

test('an author has a slug, and links only for what can be opened', () => {
  expect(getBlogAuthorSlug({ author: ' Mary-Ann O’Neil ' })).toBe('mary-ann-oneil');
  expect(getBlogAuthorSlug({ author: '!!!' })).toBeNull();
  const socials = {
    email: 'a@b.example',
    twitter: '@ann',
    tiktok: 'a/b',
    discord: 'ann',
    website: 'a.example',
  };
  expect(getAuthorSocialLinks(socials).map(({ href }) => href)).toEqual([
    'https://x.com/ann',
    'https://a.example',
    'mailto:a@b.example',
  ]);
});

test.each([
  [{ list_price: 100, new_price: 75 }, 25],
  [{ list_price: 0, retail_price: 1000, new_price: 996 }, 0],
  [{ list_price: 100 }, 0],
])('%j saves %i percent', (deal, percent) =>
  expect(getBlogProductPricing(deal)).toMatchObject({ discountPercent: percent, isOnSale: percent > 0 }),
);
