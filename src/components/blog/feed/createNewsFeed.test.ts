import { api, type BlogPage } from '@korvanta/api';

import { createNewsFeed } from './createNewsFeed';

const page = (slugs: string, tags: string[] = []): BlogPage => ({
  posts: [...slugs].map((slug) => ({ id: slug, slug, title: slug, tags })),
  has_next: true,
});

function start() {
  jest.spyOn(api.blog, 'categories').mockRejectedValue(new Error('down'));
  const feed = createNewsFeed();
  const slugs = () =>
    feed.store
      .getState()
      .posts.map(({ slug }) => slug)
      .join('');
  return { feed, slugs, list: jest.spyOn(api.blog, 'list') };
}

afterEach(() => jest.restoreAllMocks());

test('a page of which nothing is left asks for the next', async () => {
  const { feed, slugs, list } = start();
  for (const answer of [page('ab'), page('c', ['Press']), page('bd')]) list.mockResolvedValueOnce(answer);
  await feed.loadFirstPage();
  await feed.loadNextPage();
  expect(slugs()).toBe('abd');
});

test('a page asked for before a refresh is dropped, and asked for again', async () => {
  const { feed, slugs, list } = start();
  let arrive = (_: BlogPage) => {};
  list.mockResolvedValueOnce(page('ab')).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  list.mockResolvedValueOnce(page('za')).mockResolvedValueOnce(page('bc'));
  await feed.loadFirstPage();
  const late = feed.loadNextPage();
  await feed.loadFirstPage('refreshing');
  arrive(page('cd'));
  await late;
  await feed.loadNextPage();
  expect(slugs()).toBe('zabc');
  expect(list).toHaveBeenLastCalledWith({ page: 2, limit: 20 });
});

test('a category without its slug costs only its own pill', async () => {
  const { feed, slugs, list } = start();
  const categories = [
    { name: 'Food', slug: null as never },
    { name: 'Toys', slug: 'toys' },
  ];
  list.mockResolvedValueOnce({ ...page('ab'), categories });
  await feed.loadFirstPage();
  expect(slugs()).toBe('ab');
  expect(feed.store.getState().categories.map(({ slug }) => slug)).toEqual(['toys']);
});
