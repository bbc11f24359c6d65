import { type Href, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { askModalPagesToGiveWay } from '@/lib/navigation/giveWay';

import { StackWithBase } from './StackWithBase';
import { useModalPagesGiveWay } from './useModalPagesGiveWay';

const Screen = () => null;

function Layout() {
  useModalPagesGiveWay();
  return <StackWithBase base="index" />;
}

test.each<[Href[], string[]]>([
  [['/giveaway', '/giveaway-code'], ['/']],
  [
    ['/search', '/region'],
    ['/search', '/'],
  ],
  [
    ['/giveaway', '/search'],
    ['/search', '/'],
  ],
  [['/search'], ['/search', '/']],
])('a link over %j lies above the pages that are not modal', (opened, left) => {
  const pages = ['index', 'search', 'giveaway', 'giveaway-code', 'region', 'article'];
  const app = renderRouter({
    _layout: Layout,
    ...Object.fromEntries(pages.map((page) => [page, Screen])),
  });
  for (const href of opened) act(() => router.push(href));
  act(() => {
    askModalPagesToGiveWay();
    router.push('/article' as Href);
  });
  expect(app.getPathname()).toBe('/article');
  for (const path of left) {
    act(() => router.back());
    expect(app.getPathname()).toBe(path);
  }
  expect(router.canGoBack()).toBe(false);
});
