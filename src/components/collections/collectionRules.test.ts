import type { Collection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';

import { selectLoopCollections } from './collectionArtwork';
import { getCollectionCatalogBannerTitle, getFavoriteTarget } from './collectionTraits';
import { isOpenableCreatorLink, serviceOfLink } from './header/socialLinks';
import { loopDistance } from './loopPlacement';
import { buildCollectionRows } from './screen/collectionRows';

const collection = (slug: string, title = slug, more?: Partial<Collection>) =>
  ({ slug, title, ...more }) as Collection;
const ONE = [{} as ProductDeal];

test.each([
  [{ hasError: true, deals: ONE }, 'error'],
  [{ isLoadingFallback: true }, 'loader'],
  [{}, 'empty'],
  [{ deals: ONE, fallbackDeals: ONE, hasMore: true }, 'listItem'],
  [{ deals: ONE, fallbackDeals: ONE }, 'listItem moreFromCollection listItem'],
  [{ deals: ONE }, 'listItem'],
  [{ fallbackDeals: ONE, hasMore: true }, 'dealsFromCollection listItem'],
  [
    { deals: ONE, explores: true, hasMore: true, isLoadingFallback: true },
    'listItem exploreDeals! fallbackLoader',
  ],
])('the rows of %j', (state, kinds) => {
  const rows = buildCollectionRows({
    ...{
      addChromeSpacer: false,
      hasScrollingPills: false,
      summary: 'none',
      hasItemsTitle: false,
      explores: false,
    },
    ...{
      deals: [],
      fallbackDeals: [],
      hasError: false,
      hasMore: false,
      loading: false,
      isLoadingFallback: false,
    },
    shouldShowFallbackDeals: true,
    ...state,
  });
  expect(rows.map((row) => row._type + (row.isSticky ? '!' : '')).join(' ')).toBe(kinds);
});

test.each([
  ['Cozy\nHome', ['regular'], 'Cozy Home Ofertas'],
  ['Hot DEALS!', ['regular'], 'Hot DEALS!'],
  ['Súper ofertas', ['regular'], 'Súper ofertas'],
  ['Ideal Gifts', ['regular'], 'Ideal Gifts Ofertas'],
  ['Top 50', ['featured'], 'Top 50'],
])('the banner of "%s"', (title, types, banner) => {
  const inputs = {
    selectedCollection: collection('a', title, { types }),
    isCreatorCollection: false,
    isSearchCollection: false,
    isBrandCollection: false,
    localizedDealsWord: 'Ofertas',
    formatCatalogTitle: (name: string) => `${name} Ofertas`,
  };
  expect(getCollectionCatalogBannerTitle(inputs)).toBe(banner);
});

test.each([
  ['tech', 'acme', false, 'brand', 'acme'],
  ['name_brand::Foo & Bar', undefined, false, 'brand', 'foo-and-bar'],
  ['name_brand_deals', undefined, true, 'category', 'name_brand_deals'],
])('the heart of %s', (slug, brandSlug, isBrandSearch, type, followed) =>
  expect(getFavoriteTarget(collection(slug), brandSlug, isBrandSearch)).toMatchObject({
    type,
    slug: followed,
  }),
);

test.each([
  ['HTTPS://INSTAGRAM.COM/a', 'Instagram', true],
  ['mailto:a@example.org', undefined, true],
  ['intent://tiktok.com#Intent;end', 'TikTok', false],
  ['javascript:void("https:")', undefined, false],
])("the creator's link %s", (url, service, opens) =>
  expect([serviceOfLink(url), isOpenableCreatorLink(url)]).toEqual([service, opens]),
);

test('the loop has five places, preferred collections first', () => {
  const pictured = ['a', 'kitchen', 'a'].map((slug) => collection(slug, slug, { image: 'picture' }));
  expect(
    selectLoopCollections([collection('bare'), ...pictured])
      .map(({ slug }) => slug)
      .join(),
  ).toBe('kitchen,a,kitchen,a,kitchen');
  expect([0, 1, 2, 3, 4].map((slot) => loopDistance(slot, 1, 5))).toEqual([-1, 0, 1, 2, -2]);
});
