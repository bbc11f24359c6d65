import { act, fireEvent, screen } from '@testing-library/react-native';
import { cloneElement, type ReactElement } from 'react';
import { Text } from 'react-native';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useFilters } from '@/hooks/useFilters';
import { useLoadDeals } from '@/hooks/useLoadDeals';
import { renderScreen } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { PagedDealList } from './PagedDealList';

interface DrawnList {
  data: object[];
  renderItem: (row: { item: object; index: number }) => ReactElement;
}

jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));
jest.mock('@/hooks/useDevScrollRef', () => ({ useDevScrollRef: () => {} }));
// A list that draws every row: without a layout the real one draws none.
jest.mock('@/components/design-system/layout/AnimatedFlashList', () => ({
  AnimatedFlashList: ({ data, renderItem }: DrawnList) =>
    data.map((item, index) => mockClone(renderItem({ item, index }), { key: index })),
}));
const mockClone = cloneElement;

function Deals() {
  const { setValues } = useFilters();
  return (
    <PagedDealList
      list={useLoadDeals()}
      renderDeal={({ asin }) => <Text>{asin}</Text>}
      filterRow={<Text onPress={() => setValues({ sortBy: 'discount' })}>By discount</Text>}
      updatingMessage=""
    />
  );
}

test('pages go on at their cursor, "Retry" asks for the one that failed, and another order begins anew', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const answered: (string | null)[][] = [];
  let isDown = false;
  function network({ url }: { url: string }) {
    const { pathname, searchParams } = new URL(url);
    if (isDown || !pathname.endsWith('/deals')) return reply({}, 400);
    const page = searchParams.get('page');
    answered.push([page, searchParams.get('cursorHash')]);
    return reply({ deals: [{ asin: `B${page}` }], next_cursor: { hash: `after ${page}` }, has_more: true });
  }
  renderScreen(
    <ScreenFilters>
      <Deals />
    </ScreenFilters>,
    { network },
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(30_000));
  await settle();
  isDown = true;
  fireEvent(screen.getByText('B1'), 'endReached');
  await settle();
  isDown = false;
  fireEvent.press(screen.getByText('Retry'));
  await settle();
  expect(screen.getByText('B2')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('By discount'));
  await settle();
  expect(answered).toEqual([
    ['1', null],
    ['2', 'after 1'],
    ['1', null],
  ]);
});
