import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { Profiler, type ReactNode } from 'react';

import { AuthContext, type AuthContextValue } from '@/hooks/useAuth';
import { mmkv } from '@/lib/storage';
import { useDislikesStore } from '@/stores/dislikes-store';
import { useLikesStore } from '@/stores/likes-store';
import { renderScreen } from '@/testing/renderScreen';
import { reply, scriptFetch, silence } from '@korvanta/api/testing/scriptedFetch';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { LikeButton } from './CardLikeButton';
import { LikesProvider } from './LikesProvider';
import { loadDislikes, setDealHidden, setDislikesOwner } from './marks/accountDislikes';
import { loadLikes, setLikesOwner } from './marks/accountLikes';
import { createFollows } from './marks/createFollows';

const mockTrack = jest.fn();
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }));
jest.mock('@/hooks/useReducedMotion', () => ({ useReducedMotion: () => true }));

// The counts are drawn for the eye alone.
configure({ defaultIncludeHiddenElements: true });

const US = getMarketplaceCapabilities('US').marketplace_id;
const CACHE = 'LIKED_PRODUCTS_CACHE';
const dealOf = (asin: string, likes_count = 41) =>
  ({ asin, marketplace_id: US, likes_count, list_price: 40, new_price: 20 }) as ProductDeal;
const rows = (...asins: string[]) =>
  reply(asins.map((asin) => ({ asin, marketplace_id: US, deal_hash: null })));
const refusal = () => reply({ code: '42501', message: 'no' }, 403);
const liked = () => useLikesStore.getState().likedProducts.map(({ asin }) => asin);
const settle = (ms = 30_000) => act(() => jest.advanceTimersByTimeAsync(ms));

const as = (id: string | null | undefined, hearts?: ReactNode) => (
  <AuthContext value={{ user: id ? { id } : null, loading: id === undefined } as AuthContextValue}>
    <LikesProvider>{hearts}</LikesProvider>
  </AuthContext>
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  mockTrack.mockClear();
  setLikesOwner(undefined);
  setDislikesOwner(undefined);
});

test('among 200 hearts a press draws those of its deal alone', async () => {
  const deals = [...Array.from({ length: 199 }, (_, index) => dealOf(`A${index}`)), dealOf('A7'), dealOf('')];
  const drawn = new Set<string>();
  const hearts = deals.map((deal, place) => (
    <Profiler key={place} id={String(place)} onRender={(id) => drawn.add(id)}>
      <LikeButton deal={deal} />
    </Profiler>
  ));
  renderScreen(as('mia', hearts), { network: ({ method }) => (method === 'GET' ? rows() : reply({})) });
  await settle();
  const buttons = screen.getAllByTestId('like-button');
  expect(buttons).toHaveLength(200);

  drawn.clear();
  fireEvent.press(buttons[7]!);
  await settle();
  expect([...drawn]).toEqual(['7', '199']);
  expect(screen.getAllByText('42')).toHaveLength(2);
  expect(buttons[7]).toHaveAccessibilityValue({ text: '42' });
  expect(mockTrack.mock.calls).toMatchObject([
    ['liked_deal', { deal: { asin: 'A7', price: 20, currency: 'USD' }, source_path_breakdown: ['unknown'] }],
  ]);
});

test('a refused unlike returns to its place with its count, and is no failed load', async () => {
  const { requests } = renderScreen(as('mia', <LikeButton deal={dealOf('B', 0)} showZeroCount />), {
    network: ({ method }) => (method === 'GET' ? rows('A', 'B', 'A', 'C') : refusal()),
  });
  await settle();
  fireEvent.press(screen.getByLabelText('Unlike deal'));
  expect(liked()).toEqual(['A', 'C']);
  await settle();
  expect(liked()).toEqual(['A', 'B', 'C']);
  expect(screen.getByText('0')).toBeOnTheScreen();
  const removal = requests.find(({ method }) => method === 'DELETE');
  expect(removal?.url).toContain(`?asin=eq.B&marketplace_id=eq.${US}`);
  expect(useLikesStore.getState()).toMatchObject({
    hasLoadFailed: false,
    error: { message: 'Failed to unlike product' },
  });
  expect(mockTrack).not.toHaveBeenCalled();
});

test('a count follows what another phone does to a deal that was pressed here', async () => {
  let onServer = rows('A');
  renderScreen(as('mia', <LikeButton deal={dealOf('A')} />), {
    network: ({ method }) => (method === 'GET' ? onServer : reply({})),
  });
  await settle();
  fireEvent.press(screen.getByLabelText('Unlike deal'));
  await settle();
  expect(screen.getByText('40')).toBeOnTheScreen();
  for (const [asins, count] of [
    [['A'], '41'],
    [['A', 'B'], '41'],
    [['B'], '40'],
  ] as const) {
    onServer = rows(...asins);
    await Promise.all([loadLikes({ errorText: String }), settle(100)]);
    expect(screen.getByText(count)).toBeOnTheScreen();
  }
});

test('a list that is known to be empty outlasts a failed reload, one that was never there does not', async () => {
  const answers = [refusal(), rows(), refusal()];
  scriptFetch(() => answers.shift() ?? silence());
  setLikesOwner('mia');
  const hasFailed = [];
  for (let load = 0; load < 3; load++) {
    await Promise.all([loadLikes({ errorText: String }), settle(100)]);
    hasFailed.push(useLikesStore.getState().hasLoadFailed);
  }
  expect(hasFailed).toEqual([true, false, false]);
});

test('the shelves kept with a deal do not bring back its former count', async () => {
  const shelf = 'collection_section:slug:top_50:page:1:US:';
  renderScreen(as('mia', <LikeButton deal={dealOf('A1')} />), {
    network: ({ method }) => (method === 'GET' ? rows() : reply({})),
  });
  await settle();
  mmkv.set(`${shelf}5`, '{"asin":"A1"}');
  mmkv.set(`${shelf}7`, '{"asin":"A12"}');
  fireEvent.press(screen.getByTestId('like-button'));
  await settle();
  expect(mmkv.getAllKeys().filter((key) => key.startsWith(shelf))).toEqual([`${shelf}7`]);
});

test('the cache outlasts a session that is settling, and nothing outlasts the shopper', async () => {
  mmkv.set(CACHE, '["A"]');
  const heart = <LikeButton deal={dealOf('A')} />;
  let refuse = () => {};
  const refused = new Promise<Response>((resolve) => (refuse = () => resolve(refusal())));
  renderScreen(as(undefined, heart), { network: ({ method }) => (method === 'GET' ? silence() : refused) });
  screen.rerender(as('mia', heart));
  fireEvent.press(screen.getByLabelText('Unlike deal'));
  await settle(100);

  screen.rerender(as('theo', heart));
  refuse();
  await settle(100);
  expect(useLikesStore.getState()).toMatchObject({ likedProducts: [], isLoading: true, error: null });
  expect(screen.getByText('41')).toBeOnTheScreen();
  expect(mmkv.getString(CACHE)).toBeUndefined();
});

test("hiding a deal during the first load keeps the other hidden deals, and shows nobody else's", async () => {
  const services = { track: mockTrack, errorText: String };
  const hidden = () => [...useDislikesStore.getState().dislikedAsins];
  const answers = [rows('OLD'), rows('NEW', 'OLD')];
  scriptFetch(({ method }) => (method === 'GET' ? answers.shift()! : reply({})));
  mmkv.set('DISLIKED_PRODUCTS_CACHE', JSON.stringify({ userId: 'theo', items: [{ asin: 'HIS' }] }));

  setDislikesOwner('mia');
  void loadDislikes(services);
  const results = Promise.all(
    ['NEW', 'NEW', ''].map((asin) => setDealHidden(services, true, dealOf(asin), { source: 'home' })),
  );
  expect(hidden()).toEqual(['NEW']);
  await settle();
  expect([await results, hidden()]).toEqual([
    [true, true, false],
    ['NEW', 'OLD'],
  ]);
  expect(mockTrack.mock.calls).toMatchObject([['deal_not_interested', { source_path_breakdown: ['home'] }]]);
});

test('follows outlast a failed reload, and a refused removal comes back first', async () => {
  const [one, two] = [
    { type: 'brand', slug: 'one' },
    { type: 'brand', slug: 'two' },
  ];
  scriptFetch((_, index) => (index === 0 ? reply({ brands: [one, two] }) : refusal()));
  const follows = createFollows(true);
  await Promise.all([follows.refresh(), settle()]);
  const reload = follows.refresh();
  expect(follows.store.getState().isLoading).toBe(false);
  await Promise.all([reload, settle()]);
  await Promise.all([expect(follows.toggle(two)).rejects.toBeDefined(), settle()]);
  expect(follows.store.getState()).toMatchObject({ brands: [two, one], categories: [] });
});
