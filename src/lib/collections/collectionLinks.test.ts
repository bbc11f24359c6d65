import type { Collection } from '@korvanta/api';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import { defaultFilters } from '@korvanta/utils/deals/filterState';

import { groupCollections } from './collectionKinds';
import { getCollectionLandingRedirect, navigateToCollection } from './collectionNavigation';
import { resolveCollectionVisualSource } from './collectionPresentation';
import { readLinkedCollection } from './linkedRecord';
import { applyLinkFilters } from './linkFilters';
import { resolveCollectionLink } from './resolveCollectionLink';

const collection = (slug: string, more?: Partial<Collection>): Collection => ({
  slug,
  title: slug,
  image: '',
  buttonLabel: '',
  badge: '',
  ...more,
});

function opened(record: Collection, params?: Record<string, string>) {
  const push = jest.fn();
  navigateToCollection({ push, navigate: push }, record, params);
  return push.mock.calls[0][0];
}

describe('opening', () => {
  test.each([
    ['ending_soon', {}, '/collection'],
    ['constructor', {}, '/collection'],
    ['beauty_skincare', {}, '/beauty'],
    ['beauty_skincare', { categoryView: 'collection' }, '/collection'],
    ['promo_codes_food', {}, '/snacks'],
    ['promo_codes_pet', {}, '/search'],
  ])('%s with %j leads to %s', (slug, params, pathname) =>
    expect(opened(collection(slug), params).pathname).toBe(pathname),
  );

  test('a long record travels without its deals, a promo category without any', () => {
    const deals = [{ title: 'x'.repeat(6000) }] as Collection['deals'];
    expect(JSON.parse(opened(collection('a', { title: '50% off', deals })).params.collection)).toEqual(
      collection('a', { title: '50%25 off' }),
    );
    const { params } = opened(collection('promo_codes_pet'), { slug: 'a', from: 'b' });
    expect(params).toMatchObject({ from: 'b', category: 'Pet Supplies', has_promo_code: 'true' });
    expect(params).not.toHaveProperty('slug');
  });

  test.each([
    [{ slug: 'tech' }, 'hot50_toys', 'US', '/toys'],
    [{ slug: 'tech' }, 'tech', 'CA', undefined],
    [{ slug: 'promo_codes_tech' }, 'hot50_toys', 'CA', '/tech'],
    [{ slug: 'promo_codes_tech', categoryView: 'collection' }, undefined, 'US', undefined],
  ] as const)('the link %j to %s in %s lands on %s', (params, slug, market, pathname) =>
    expect(getCollectionLandingRedirect(params, slug, market)?.pathname).toBe(pathname),
  );
});

test.each([
  [
    { categories: 'Books|Clothing, Shoes & Jewelry, Toys,Patio,Lawn & Garden' },
    { categories: ['Books', 'Clothing, Shoes & Jewelry', 'Toys', 'Patio, Lawn & Garden'] },
  ],
  [{ category: 'Clothing, Hats' }, { categories: ['Clothing', 'Hats'] }],
  [{ min_price: '5.5' }, { priceRange: [5.5, 999] }],
  [{ min_price: 'few', max_price: '20' }, {}],
  [
    { percent_off: '30pc', min_rating: 'good', sort_by: '', sortBy: 'newest' },
    { percentageOff: 30, sortBy: 'newest' },
  ],
  [{ is_amazon_choice: 'no', isAmazonChoice: 'true', active_subcategory: ' ,' }, {}],
  [{ hasCoupon: '1' }, { specialOffers: { ...defaultFilters.specialOffers, hasCoupon: false } }],
])('the filters of %j', (params, changes) =>
  expect(applyLinkFilters(defaultFilters, params)).toEqual({ ...defaultFilters, ...changes }),
);

test('a record from a link loses what is of the wrong kind, and without a title all but its slug', () => {
  const text = JSON.stringify({
    slug: 'a',
    title: 'A',
    image: 1,
    types: 'creator',
    extra: 1,
    metadata: { color: {}, linearGradient: [1, '#fff'], creator: { links: [null] } },
  });
  expect(readLinkedCollection(text).record).toEqual({
    ...collection('a', { title: 'A' }),
    extra: 1,
    metadata: { linearGradient: ['#fff'], creator: { links: [] } },
  });
  expect(readLinkedCollection('{"slug":"a","title":7}')).toEqual({ slug: 'a' });
});

describe('resolving', () => {
  beforeEach(() => {
    for (const level of ['log', 'warn', 'error'] as const)
      jest.spyOn(console, level).mockImplementation(() => {});
    scriptFetch(({ url }) =>
      reply(
        url.includes('/params')
          ? { parameters: { max_price: 5 } }
          : [collection('top_50', { title: 'Listed', image: 'flame', metadata: { color: '#112233' } })],
      ),
    );
  });

  test.each([
    [{ collection: 'top_50' }, 'Listed'],
    [{ collection: '{"slug": "top_50", "tit' }, 'Listed'],
    [{ collection: '{"slug":"own","title":"Own"}' }, 'Own'],
    [{ slug: 'name_brand::Acme' }, 'Acme'],
    [{ slug: 'name_brand_deals', brandName: 'Acme' }, 'Acme'],
    [{ slug: 'name_brand::Acme', color: '%' }, undefined],
    [{ slug: 'constructor' }, undefined],
    [{ slug: '', collection: 'top_50' }, undefined],
  ])('%j is titled %s', async (params, title) =>
    expect(await resolveCollectionLink(params, 'US')).toEqual(
      title ? expect.objectContaining({ selectedCollection: expect.objectContaining({ title }) }) : null,
    ),
  );

  test('a record that holds no more than a name gets its looks from the list, and any other keeps its own', async () => {
    const shown = async (record: object) => {
      const link = { collection: JSON.stringify({ slug: 'top_50', title: 'Own', ...record }) };
      return (await resolveCollectionLink(link, 'US')) as object;
    };
    expect(await shown({})).toMatchObject({
      selectedCollection: { title: 'Own', image: 'flame', metadata: { color: '#112233' } },
    });
    expect(await shown({ image: 'own' })).toMatchObject({
      selectedCollection: collection('top_50', { title: 'Own', image: 'own' }),
    });
  });

  test.each([{}, { collection: '{"slug":"name_brand::Acme","title":"Acme"}' }])(
    "a brand's collection lists that brand alone, also with %j",
    async (params) =>
      expect(await resolveCollectionLink({ slug: 'name_brand::Acme', ...params }, 'US')).toMatchObject({
        initialFilters: { brandName: 'Acme' },
      }),
  );

  test("the collection's own filters lock, the link's do not", async () => {
    const link = {
      slug: 'top_50',
      max_price: '9',
      expiry_hours: '3',
      buildFilters: 'true',
      has_promo_code: 'true',
    };
    const resolved = await resolveCollectionLink(link, 'US');
    expect(resolved).toHaveProperty('lockedFilters', { maxPrice: true, specialOffers: true, store: true });
    expect(resolved).toMatchObject({
      selectedCollection: { isFilteredView: true },
      initialFilters: { priceRange: [0, 9], expiredAt: 3, store: 'amazon' },
    });
  });

  test("a board is made without the catalog, and looks like the market's collection where that is known", async () => {
    const open = () => resolveCollectionLink({ slug: 'ending_soon' }, 'CA');
    const board = {
      selectedCollection: { slug: 'ending_soon', title: 'Ending Soon', isFilteredView: true },
      lockedFilters: { expiredAt: true },
    };
    scriptFetch(() => reply({}, 404));
    expect(await open()).toMatchObject(board);
    // Its filters are those of a US collection, and without them there is no list to show.
    expect(await resolveCollectionLink({ slug: 'name_brand_tech' }, 'CA')).toBe('unreachable');
    const { currency, marketplace_id } = getMarketplaceCapabilities('CA');
    const data = [
      collection('ca_ending_soon', { image: 'clock', types: ['regular'] }),
      collection('ca_top_50'),
    ];
    scriptFetch(() => reply({ currency, marketplace_id, data }));
    expect(await open()).toMatchObject({
      ...board,
      selectedCollection: { title: 'Ending Soon', image: 'clock', types: undefined },
    });
    // A collection proper has the market's own name.
    expect(await resolveCollectionLink({ slug: 'top_50' }, 'CA')).toMatchObject({
      selectedCollection: { slug: 'ca_top_50' },
    });
  });
});

test('promo codes borrow the artwork of their namesake', () => {
  const promo = collection('promo_codes_toys', {
    title: 'Toys & Games (Promo Codes)',
    types: ['promo_codes'],
  });
  const toys = collection('toys', { title: 'Toys and\nGames', image: 'teddy' });
  expect(resolveCollectionVisualSource(promo, [promo, toys]).image).toBe('teddy');
});

test('the featured stand by position, then by slug, and without promo categories', () => {
  const types = ['featured'];
  const { featuredCollections } = groupCollections([
    collection('b', { types }),
    collection('promo_codes_pet', { types }),
    collection('a', { types }),
    collection('z', { types, type_order_map: { featured: 2 } }),
  ]);
  expect(featuredCollections.map(({ slug }) => slug)).toEqual(['z', 'a', 'b']);
});
