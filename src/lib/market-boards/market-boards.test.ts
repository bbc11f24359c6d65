import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import { canFollowCollection, getMarketBoardFilters, isMarketBoard, publicBoardAlias } from './boards';
import { liveCollectionLink, nativeCollectionLink } from './links';
import { isMarketplaceRouteAvailable } from './routeAvailability';
import { marketplaceSeasonalCards, type SeasonalCard, seasonalCardPath } from './seasonalCards';
import { type BoardTile, boardTile, marketplaceBentoTiles } from './tiles';

const descriptor = getMarketplaceCapabilities;

test.each<[href: string, markets: string]>([
  ['/collections', 'US CA UK DE'],
  ['/collections/fashion', 'US CA UK DE FR'],
  ['/c/top_50', 'US CA UK DE'],
  ['/collections/top50_promo_codes', 'US CA UK DE'],
  ['/collections/promo-codes-only', 'US'],
  ['/collections/ending_soon', 'US'],
  ['/collections/ca_ending_soon', 'US CA'],
  ['/collections/ca_beauty_aisles', 'US'],
  ['/beauty', 'US CA UK DE'],
  ['/hot', 'US CA UK DE'],
  ['/impressum', 'UK DE FR'],
  ['/promo-codes', 'US CA UK DE'],
  ['/promo-codes/adidas', 'US'],
  ['/giveaway?from=home', 'US'],
  ['/walmart', 'US'],
  ['/amazon', 'US CA UK DE FR'],
  ['/target', 'US'],
  ['/brand/adidas', 'US CA UK DE FR'],
  ['https://www.korvanta.example/blog', 'US'],
  ['https://ca.korvanta.example/blog', 'US CA UK DE FR'],
  ['https://', 'US CA UK DE FR'],
  ['/', 'US CA UK DE FR'],
])('%s exists in %s', (href, markets) => {
  const all: Market[] = ['US', 'CA', 'UK', 'DE', 'FR'];
  const found = all.filter((market) => isMarketplaceRouteAvailable(href, descriptor(market)));
  expect(found.join(' ')).toBe(markets);
});

test.each<[slug: string, market: Market, isBoard: boolean, filters: object | null]>([
  ['ending_soon', 'US', false, null],
  ['ending_soon', 'CA', true, { percentageOff: 20, expiredAt: 12 }],
  ['name_brand_steals', 'CA', true, null],
  ['name_brand_deals', 'CA', false, null],
  ['toString', 'CA', false, null],
])('board %s in %s', (slug, market, isBoard, filters) => {
  expect(isMarketBoard(slug, market)).toBe(isBoard);
  expect(getMarketBoardFilters(slug, market)).toEqual(filters);
});

test('the names of boards, and who can be followed', () => {
  expect(publicBoardAlias('ca_top_50', descriptor('CA'))).toBe('top_50');
  expect(publicBoardAlias('top_50', descriptor('US'))).toBeNull();
  expect(canFollowCollection('FR', 'brand', 'adidas')).toBe(true);
  expect(canFollowCollection('CA', undefined, 'ca_tech')).toBe(true);
  expect(canFollowCollection('CA', undefined, 'tech')).toBe(false);
});

test('collection links carry a collection, or only its name', () => {
  const link = nativeCollectionLink({ slug: 'back to school' });
  expect(link).toBe(
    '/collection?slug=back%20to%20school&collection=%7B%22slug%22%3A%22back%20to%20school%22%7D',
  );
  expect(liveCollectionLink(`${link}&from=home`)).toBe('/collection?slug=back+to+school&from=home');
  expect(liveCollectionLink('/collection?collection={"slug":"tech"}&from=home')).toBe(
    '/collection?from=home&slug=tech',
  );
  for (const other of ['/collection?slug=tech', '/collection?collection=damaged', '/home?collection={}']) {
    expect(liveCollectionLink(other)).toBe(other);
  }
});

const board = (slug: string, image: string | null = `${slug}.png`): BoardTile => ({
  slug,
  title: slug,
  image,
});

test('a board shows the first picture that its collection has', () => {
  const collection = {
    slug: 'tech',
    title: 'Tech',
    image: 'plain',
    metadata: { backgroundImageURL: 'behind' },
  };
  expect(boardTile(collection).image).toBe('behind');
  expect(boardTile({ ...collection, image: '', metadata: {} }).image).toBeNull();
});

test('tiles lead to what the market has, each board once', () => {
  const boards = ['ca_tech', 'us_only', 'ca_home', 'ca_home', 'ca_toys'].map((slug) => board(slug));
  const tiles = [
    { id: 1, href: '/hot' },
    { id: 2, href: '/collections/tech', board: board('tech') },
    { id: 3, href: '/collections/tech' },
    { id: 4, href: '/giveaway?x=1#top' },
    { id: 5, empty: true, href: '/hot' },
    { id: 6, href: '/blog' },
    { id: 7 },
  ];
  expect(marketplaceBentoTiles(tiles, [board('ca_plain', null), ...boards], descriptor('CA'))).toEqual([
    tiles[0],
    { id: 2, href: '/collections/ca_tech', board: boards[0] },
    { id: 3, href: '/collections/ca_home', board: boards[2] },
    { id: 4, href: 'https://korvanta.example/giveaway?x=1#top' },
    { id: 5, empty: true, href: '/collections/ca_toys', board: boards[4] },
    { id: 6, href: null, board: null },
    tiles[6],
  ]);
});

const card = (slug: string, link?: string) => ({
  slug,
  deals: [],
  metadata: { graphic: { title: slug, link }, giveaway: { title: 'Win' } },
});

test.each([
  [card('promo_codes_only', '/elsewhere'), '/promo-codes'],
  [card('summer'), '/collections/summer'],
  [card('summer', 'https://shop.example/a//b'), 'https://shop.example/a//b'],
  [card('summer', '/(tabs)/home//collections?title=New (today)'), '/home/collections?title=New (today)'],
  [card('summer', '/collection?slug=beach'), '/collections/beach'],
  [card('summer', '/(tabs)/collection?from=home'), '/collections/summer'],
])('card %j opens %s', (given, path) => expect(seasonalCardPath(given)).toBe(path));

test.each<[Market, string[]]>([
  ['US', ['https://www.amazon.com/prime', '/giveaway', '/collections/tech']],
  [
    'CA',
    [
      'https://www.amazon.ca/amazonprime?tag=korvantaandroidca-20',
      'https://korvanta.example/giveaway',
      '/collections/ca_tech',
    ],
  ],
  ['FR', ['https://korvanta.example/giveaway']],
])('seasonal cards in %s', (market, links) => {
  const cards = [
    card('join-prime', 'https://www.amazon.com/prime'),
    card('win', '/giveaway'),
    card('tech'),
    card('food', '/blog'),
    { slug: 'no-picture', deals: [], metadata: {} },
  ] as SeasonalCard[];
  const boards = [board('ca_tech'), board('ca_home')];
  const shown = marketplaceSeasonalCards(cards, boards, descriptor(market), undefined, 'android');
  const isUs = market === 'US';
  expect(shown.map(({ metadata }) => metadata?.graphic?.link)).toEqual(isUs ? [...links, '/blog'] : links);
  expect(shown.map(({ metadata }) => !!metadata?.giveaway)).toEqual(
    shown.map(({ metadata }) => !metadata?.graphic?.link?.startsWith('https')),
  );
});
